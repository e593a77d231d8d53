namespace UserData;

/// <summary>What a battle is entered with. It holds the settings themselves: what the battle changes shows in them.</summary>
public class EnterInGameData
{
    /// <summary>The base's own constructor leaves it to the caller.</summary>
    public ModeSettings ModeSettings { get; set; } = null!;

    /// <summary>What the player takes into a battle of any mode.</summary>
    protected static PlayerSettings GatherLoadout(UserDataSystem userData) => new()
    {
        Lab = userData.Lab.GetLabData(),
        WeaponPool = userData.InventorySystem.Weapon.GetInGameWeaponPool(),
        MutationPool = userData.Lab.GetMutationList(),
        WorkshopTechnologies = userData.Workshop.GetWorkshopTechnologyList(),
    };
}

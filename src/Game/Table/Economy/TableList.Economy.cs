namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>The world, what it yields and what things cost.</summary>
    private static TableEntry[] Economy =>
    [
        Of<Table.ActorDropItem>(),
        Of<Table.AdsLimit>(),
        Of<Table.Capture>(),
        Of<Table.ColonyRewards>(),
        Of<Table.Config>(),
        Of<Table.CurrencyAutoCharge>(),
        Of<Table.DefenseWorlds>(),
        Of<Table.DefenseWorldsReward>(),
        Of<Table.Dialogue>(),
        Of<Table.GradeTroops>(),
        Of<Table.InGameConfig>(),
        Of<Table.ItemBox>(),
        Of<Table.ItemCoupon>(),
        Of<Table.ItemGacha>(),
        Of<Table.ItemMat>(),
        Of<Table.Items>(),
        Of<Table.ItemShop>(),
        Of<Table.LevelRcr>(),
        Of<Table.LevelRcrWeapon>(),
        Of<Table.LevelTroops>(),
        Of<Table.LevelUser>(),
        Of<Table.LevelWeapon>(),
        Of<Table.LobbyConfig>(),
        Of<Table.MatForge>(),
        Of<Table.MeetEvent>(),
        Of<Table.RiftInfiltration>(),
        Of<Table.ShopInApp>(),
        Of<Table.ShopInfo>(),
        Of<Table.StageEventInfo>(),
        Of<Table.StrategicTargets>(),
        Of<Table.String>(),
        Of<Table.StringAbility>(),
        Of<Table.StringDialog>(),
        Of<Table.StringTutorial>(),
        Of<Table.SupplyRequest>(),
        Of<Table.SupplyRequestCount>(),
        Of<Table.SupplyRewards>(),
        Of<Table.Tutorial>(),
    ];
}

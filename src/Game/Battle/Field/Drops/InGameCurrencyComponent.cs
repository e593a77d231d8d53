using R3;

namespace InGame;

/// <summary>What the squad has collected in this battle. The totals lie in the snapshot, and are saved with it.</summary>
public class InGameCurrencyComponent
{
    public ReactiveProperty<int> MetalAmount { get; } = new();

    public ReactiveProperty<float> KillPointAmount { get; } = new();

    /// <summary>One for each kill.</summary>
    public ReactiveProperty<int> SkullItemAmount { get; } = new();

    public ReactiveProperty<int> VoidFactorAmount { get; } = new();

    public DropItemSettings DropItemSettings { get; set; } = new();

    /// <summary>Amounts by item id.</summary>
    public Dictionary<int, float> DropItems => DropItemSettings.Items;

    public int MetalItemId => Table.Items.GetItem(Currency.Metal)!.Id;

    /// <summary>The currency that is paid out at the end, not the thing that lies on the field.</summary>
    public int VoidFactorItemId => Table.Items.GetItem(Currency.VoidFactor)!.Id;

    public int KillPointItemId => Table.Items.GetItem(InGameItem.KillPoint)!.Id;

    public int SkullItemId => Table.Items.GetItem(InGameItem.Skull_1)!.Id;

    public Task Initialize(DropItemSettings dropItemSettings)
    {
        DropItemSettings = dropItemSettings;
        UpdateReactiveProperties();
        return Task.CompletedTask;
    }

    public void AddActorDropItem(int itemId, float amount)
    {
        DropItems[itemId] = DropItems.GetValueOrDefault(itemId) + amount;
        UpdateReactiveProperties();
    }

    public void UpdateReactiveProperties()
    {
        MetalAmount.Value = GetRounded(MetalItemId);
        KillPointAmount.Value = DropItems.GetValueOrDefault(KillPointItemId);
        SkullItemAmount.Value = GetRounded(SkullItemId);
        VoidFactorAmount.Value = GetRounded(VoidFactorItemId);
    }

    /// <summary>The four amounts keep their values: the result popups read the kills after this.</summary>
    public void ClearAllDropItems() => DropItems.Clear();

    public void Release() { }

    private int GetRounded(int itemId) => (int)MathF.Round(DropItems.GetValueOrDefault(itemId));
}

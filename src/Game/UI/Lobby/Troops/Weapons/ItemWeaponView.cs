/*
 * Fills a weapon card as locked, not owned, or owned with its level and spare copies. OnBeforeShow
 * writes picture, names and lock state at once; for an owned and unlocked weapon it then plays the
 * burst if asked and lets ShowCopies write level and gauge. The barracks tab gives the card a
 * click action, while PopupWeaponInfo shows it without one and sets IsUpgrading after a level up.
 */
using CommonHelper;
using Config;
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The card of a troop's weapon.</summary>
public partial class ItemWeaponView : View<ItemWeaponView.Argument>
{
    private const float UpgradeSeconds = 0.5f;

    /// <param name="InventoryItem">Null while the weapon isn't owned.</param>
    public readonly record struct Argument(
        Table.Weapons WeaponTable, InventoryItem? InventoryItem, bool IsLock, bool IsUpgrading, Action<InventoryItem>? CallbackClickEvent);

    public async Task PlayUpgradeAnim()
    {
        _animator.SetTrigger("Upgrade");
        await Wait.Seconds(UpgradeSeconds, Object.DestroyToken);
    }

    protected override async Task OnBeforeShow(Argument arg)
    {
        var (weapon, item) = (arg.WeaponTable, arg.InventoryItem);
        var grade = StringHelper.GetWeaponTypeToGradeType(weapon.Type);
        // The callback needs an item, so a weapon that isn't owned can't be clicked. A locked one
        // that is owned can, and the callback decides what happens.
        _button.SetClickOrRest(item != null && arg.CallbackClickEvent != null ? () => arg.CallbackClickEvent(item) : null);
        _iconImage.SetSprite(weapon.IconName.ToLowerInvariant());
        _iconImage.Alpha = arg.IsLock ? 0.5f : 1f;
        _gradeFrame.Initialize(grade);
        (_nameText.Text, _typeText.Text) = (weapon.Name, L(weapon.Type.ToString().ToLowerInvariant()));
        _typeText.SetColors(ConfigAsset.Instance.GradeGradient.GetValueOrDefault(grade));
        _lockGo.SetActive(arg.IsLock);
        _copies.Object.SetActive(!arg.IsLock);
        // UnlockLevel counts from 0, so 4 is written as 5. Null hides the line.
        _lockText.SetTextOrHide(
            arg.IsLock ? L("weaponunlock_desc", Table.Actors.GetActor(weapon.CanEquipTroopId).Name, weapon.UnlockLevel + 1) : null);

        // Goes through Show even for zeros, because that also stops a gauge still filling from an
        // earlier show and clears the ready marks.
        if (item == null || arg.IsLock)
        {
            _copies.LevelText.Text = "0";
            _copies.Show("0", 0, 0);
        }
        else
        {
            // Awaited first, so level and count change only after the burst.
            if (arg.IsUpgrading)
                await PlayUpgradeAnim();
            if (ReferenceEquals(item, CachedData.InventoryItem)) // else it shows something newer by now
                ShowCopies(item, arg.IsUpgrading ? UpgradeSeconds : 0f);
        }
        await base.OnBeforeShow(arg);
    }

    private void ShowCopies(InventoryItem item, float seconds)
    {
        // One of the count is the weapon itself and can't be spent: with Count 5 and 4 needed the
        // card reads "4/4" and is full.
        var (copies, needed) = (item.Count - 1, ItemHelper.GetWeaponMaxCount(item));
        _copies.LevelText.Text = L("step_format", item.Level + 1);
        if (needed < 1)
            _copies.ShowMax(copies);
        else
            _copies.Show($"{copies}/{needed}", copies, needed, seconds);
    }
}

/*
 * Controls what one crate shows and which attacker goes for it. SetItemTable resets the crate and
 * puts goods in it, SetDestroyEffect starts an attacker, and SetActive(false) removes the crate
 * while that attacker plays on. The goods are passed on to the twin in the bug's claws, so both
 * crates look the same.
 */
namespace View.Lobby;

/// <summary>A crate under its parachute, with the missile and the bug that may get it.</summary>
[Element]
public sealed partial class SupplyDropBoxRootView : Component
{
    /// <summary>From the attacker's appearance until it has the crate.</summary>
    public const float MissileDestroyTimeS = 0.25f;

    /// <inheritdoc cref="MissileDestroyTimeS"/>
    public const float BugDestroyTimeS = 0.75f;

    public SupplyDropBoxRootView Init()
    {
        _itemInventoryView.Object.SetActive(false);
        _iconImage.Object.SetActive(false);
        _destroyEffectBug?.Object.SetActive(false);
        _destroyEffectMissile?.Object.SetActive(false);
        _bugSupplyDropBoxRootView?.Init();
        return SetActive(true);
    }

    public SupplyDropBoxRootView SetItemTable(Table.Items item, int count)
    {
        // Brings back a crate lost in the last wave and hides both kinds of icon, as the code
        // below turns on only the one it needs.
        Init();
        _bugSupplyDropBoxRootView?.SetItemTable(item, count);
        if (item.Type != ItemType.UpgradeChip)
            return SetImage(item.IconNameBig).SetCount(count);
        // Upgrade chips are shown with their grade panel; the count of 0 clears the number.
        _itemInventoryView.SetIcon(item.Icon).SetGradePanel((GradeType2)item.Grade).Object.SetActive(true);
        return SetCount(0);
    }

    public SupplyDropBoxRootView SetImage(string sprite)
    {
        _iconImage.Object.SetActive(true);
        _iconImage.SetSprite(sprite);
        return this;
    }

    public SupplyDropBoxRootView SetCount(int count)
    {
        // A count of 3 reads "x3"; below 1 the text is empty.
        _countText.Text = count < 1 ? "" : $"x{count}";
        return this;
    }

    public SupplyDropBoxRootView SetAniName(string clip)
    {
        _animator?.Play(clip);
        return this;
    }

    public SupplyDropBoxRootView SetDestroyEffect(DestroyEffectType type)
    {
        // Any type other than Missile starts the bug.
        var effect = type == DestroyEffectType.Missile ? _destroyEffectMissile : _destroyEffectBug;
        effect?.Object.SetActive(true);
        effect?.Play(Attack);
        return this;
    }

    /// <summary>The crate alone: its attacker plays on.</summary>
    public SupplyDropBoxRootView SetActive(bool isActive)
    {
        _supplyDropBoxGo.SetActive(isActive);
        return this;
    }
}

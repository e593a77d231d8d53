/*
 * Starts the fixed first battle without the world map, the team choice or a payment. EnterFirst
 * checks the battle data, draws a troop, builds a loadout around it and enters the scene. Each
 * failure returns false before the scene is touched.
 */
using UserData;

namespace InGame.System;

public sealed partial class EnterInGameDefenseController
{
    private const int FirstTroopId = ActorDataId.Rifleman;
    private const int FirstRegion = 1;

    /// <summary>A new player's first battle: always the same, and free. False when it couldn't begin; he has been told then.</summary>
    public async Task<bool> EnterFirst()
    {
        if (!_userData.IsBattleSound(Table.DefenseWorlds.Items[0].InGameInfo[FirstRegion]))
            return false;
        // Drawing is tried twice: if nobody is found, Check supplies the starting stock and the
        // second draw can use it. Only a second null counts as failure.
        var troop = MakeAnyTroop();
        if (troop == null)
        {
            _userData.Check(); // gives what every player begins with
            troop = MakeAnyTroop();
        }
        if (troop == null)
        {
            await TellOfMissingTroop();
            return false;
        }

        // The squad is a single recruit and the only base weapon is the kinetic cannon; the weapon
        // pool alone comes from the player's inventory.
        var loadout = new PlayerSettings
        {
            WeaponPool = _userData.InventorySystem.Weapon.GetInGameWeaponPool(),
            Troops = [MakeRecruit(troop)],
            Rcr = new UserData.Rcr
            {
                BaseWeapons = [new RcrBaseWeaponInfo(RcrBaseWeapon.KineticCannon, 0)],
                TacticalWeapon = new TacticalWeapon { DataId = RcrTacticalWeapon.None },
            },
        };
        await InGameDefenseScene.Enter(new EnterInGameDefenseData(new DefenseModeSettings
        {
            ModeTableId = Table.DefenseWorlds.Items[0].Id,
            Index = FirstRegion,
            RegionIndex = FirstRegion,
            SquadModuleGuideId = 0,
            MyPlayerState = new DefenseModePlayerState(loadout, 0, 0),
        }));
        return true;
    }

    /// <summary>
    /// Asks for one candidate; an empty result becomes null.
    /// </summary>
    private static Troop? MakeAnyTroop() => new CharacterMaker().MakeCandidateCharacters(ModeType.Defense, 1).FirstOrDefault();

    /// <summary>
    /// Only the cyberware of the drawn troop survives. Type, names and abilities are fixed, so the
    /// recruit is a rifleman whoever was drawn.
    /// </summary>
    private static Troop MakeRecruit(Troop drawn) => new()
    {
        DataId = FirstTroopId,
        AbilityId = "",
        AbilityId2 = "",
        PrefixNameId = "prefix_0",
        SuffixNameId = "suffix_0",
        CyberWares = drawn.CyberWares,
    };

    /// <summary>
    /// Completes only when the alert's Show does, so EnterFirst returns false after that.
    /// </summary>
    private async Task TellOfMissingTroop()
    {
        await _gameSystem.Popup.Spawn<PopupAlert>()!.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L("team_title"),
            Message = LocalizationManager.L("team_nobody"),
            OnClickConfirm = static () => { },
        });
    }
}

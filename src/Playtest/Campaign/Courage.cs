namespace Quarnel.Playtest;

/// <summary>After a defeat he grows for a while in easier regions, and the longer the more often he was beaten.</summary>
public sealed class Courage
{
    private const int MostBattlesToRecover = 3;

    private static readonly Unlock[] Speeds = [Unlock.FastForward, Unlock.FastForward_2];

    /// <summary>He has won there again, and not lost since.</summary>
    private readonly HashSet<string> _easy = [];

    private (int World, int Level) _feared;
    private int _defeats;
    private int _battlesToRecover;

    public static int LevelOf(InGameInfo region) => ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey);

    public bool Dares(InGameInfo region) =>
        _battlesToRecover <= 0 || region.TableDataId != _feared.World || LevelOf(region) < _feared.Level;

    /// <summary>He hurries where his hand isn't needed.</summary>
    public int ChooseSpeedStep(Outing outing) =>
        outing.Region is not { } region || _easy.Contains(region.WorldDataKey) ? Speeds.Count(Standing.Has) : 0;

    public void Note(Outing outing, bool isWon)
    {
        if (outing.Region is not { } region)
            return;
        if (!isWon)
        {
            if (_easy.Remove(region.WorldDataKey))
                return; // he blames his haste
            _feared = (region.TableDataId, LevelOf(region));
            _battlesToRecover = Math.Min(_defeats++, MostBattlesToRecover);
        }
        else if (outing.IsRoutine)
        {
            _easy.Add(region.WorldDataKey);
            _battlesToRecover--;
        }
        else
        {
            (_defeats, _battlesToRecover) = (0, 0);
        }
    }
}

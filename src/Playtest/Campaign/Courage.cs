namespace Quarnel.Playtest;

/// <summary>After a defeat he grows for a while in easier regions, and the longer the more often he was beaten.</summary>
public sealed class Courage
{
    private const int MostBattlesToRecover = 4;

    private (int World, int Level) _feared;
    private int _defeats;
    private int _battlesToRecover;

    public static int LevelOf(InGameInfo region) => ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey);

    public bool Dares(InGameInfo region) =>
        _battlesToRecover <= 0 || region.TableDataId != _feared.World || LevelOf(region) < _feared.Level;

    public void Note(Outing outing, bool isWon)
    {
        if (outing.Region is not { } region)
            return;
        if (!isWon)
        {
            _feared = (region.TableDataId, LevelOf(region));
            _battlesToRecover = Math.Min(_defeats++, MostBattlesToRecover);
        }
        else if (outing.IsRoutine)
        {
            _battlesToRecover--;
        }
        else
        {
            (_defeats, _battlesToRecover) = (0, 0);
        }
    }
}

/*
 * Shows the rover's attack damage and hit points as two rows, each comparing the present value
 * with the next. RefreshRcrInfo reads the rover anew at each call, so it has to run again after a
 * change.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The rover's attack and hit points, with the next level's while there are parts enough for it.</summary>
[Template]
[Element]
public class RcrStatsView : Component
{
    private CommonStatView _attackDamageStatView = null!;
    private CommonStatView _hpStatView = null!;

    public async Task RefreshRcrInfo()
    {
        var records = GameSystem.Instance.UserData.Rcr;
        var rover = records.GetRcr();
        // The second argument is 1 while CanLevelUp holds; otherwise it is 0 and both sides
        // describe the same level.
        var (current, next) = (StatTexts.StatsOf(rover), StatTexts.StatsOf(rover, records.CanLevelUp ? 1 : 0));
        await _attackDamageStatView.Show(StatTexts.Compare(ActorStatType.ATKDamage, current, next).ToRow());
        await _hpStatView.Show(StatTexts.Compare(ActorStatType.RcrMaxHp, current, next).ToRow());
    }

    protected override void Build() =>
        Column(CommonStatView.MakeLarge().As(out _attackDamageStatView), CommonStatView.MakeLarge().As(out _hpStatView)).Gap(10f)
            .AsRoot(Object);
}

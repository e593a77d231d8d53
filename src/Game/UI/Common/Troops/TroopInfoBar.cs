/*
 * Fills the name plate on each show and switches its lamp through SetLit, which is independent of
 * the shown data. A missing troop type becomes None, for which the icon view keeps its present
 * picture.
 */
namespace View;

/// <summary>The name plate under a troop's model.</summary>
public partial class TroopInfoBar : View<TroopInfoBar.Data>
{
    public readonly record struct Data(string FirstText, string SecondText, TroopType TroopType, int TroopIndex)
    {
        public static Data Of(IActionActor troop, string firstText, string secondText)
            => new(firstText, secondText, troop.Info.TroopType ?? TroopType.None, troop.GetSpawnIndex());
    }

    /// <summary>Its lamp says: this is about me.</summary>
    public void SetLit(bool isLit) => _light.SetActive(isLit);

    protected override async Task OnBeforeShow(Data arg)
    {
        await base.OnBeforeShow(arg);
        _firstText.SetTextOrHide(arg.FirstText);
        _secondText.SetTextOrHide(arg.SecondText);
        // Not awaited: the plate's own step can end before the icon's show does.
        _classIconView.Show(new ClassIconView.Data(arg.TroopType, arg.TroopIndex)).Forget();
    }
}

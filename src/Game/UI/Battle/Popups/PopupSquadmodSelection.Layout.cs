/*
 * Lays out the squad module offer and places its troops and cards. Build creates the largest
 * number of models, name plates and cards once, all at the middle. PlaceTroops and PlaceCards then
 * spread as many as are needed along X whenever the troops or the offer change. Heights stay as
 * Build set them.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class PopupSquadmodSelection
{
    /// <summary>
    /// Refresh cuts a longer offer to this many.
    /// </summary>
    private const int MostCards = 3;
    private const float TroopDistance = 290f;
    private const float CardDistance = 444f;

    /// <summary>Where the last troop stands while a lesson talks at the right.</summary>
    private const float LastPupil = -170f;

    /// <summary>
    /// The tint for troops whom the pointed module doesn't help.
    /// </summary>
    private static readonly Color Shade = Color.FromHex(0x666C69);

    /// <summary>
    /// Shares its index with _troopInfoBars and _units: the same i is the same troop in all three.
    /// </summary>
    private readonly UnitRenderTextureView[] _unitRenderTextureViews = new UnitRenderTextureView[StageRewardComponent.LargestSquad];
    private readonly TroopInfoBar[] _troopInfoBars = new TroopInfoBar[StageRewardComponent.LargestSquad];
    private readonly CellSquadModule[] _cellSquadModule = new CellSquadModule[MostCards];
    private InGameUpgradeInfoView _upgradeInfoView = null!;
    private Label _selectPromptText = null!;
    private Label _pickCountText = null!;
    private Label _reselectText = null!;
    private CustomButton _reselectButton = null!;
    private CustomButton _reselectAdsButton = null!;

    protected override void Build()
    {
        Rect.Stretch();
        _isPopupClose = false; // its opener goes on only after a pick
        Backdrop(0.5f).AddTo(Object);

        // The troops fade out at the hips: the battle is to be seen behind the cards, too.
        var troops = Layers().With(new Mask { Fade = 100f }).Cover(0f, -200f, 0f, 650f).AddTo(Object);
        // Two loops, because the parents differ: the models go under the mask and fade, the name
        // plates go straight onto the popup and stay whole.
        for (var i = 0; i < StageRewardComponent.LargestSquad; i++)
            Model(out _unitRenderTextureViews[i], ModelFraming.Bust, 600f, 380f).Named($"Troop_{i + 1}").At(Pin.Top, 0f, -252f)
                .AddTo(troops.Object);
        for (var i = 0; i < StageRewardComponent.LargestSquad; i++)
            Child<TroopInfoBar>().Width(270f).As(out _troopInfoBars[i]).Named($"TroopInfo_{i + 1}").At(Pin.Top, 0f, -354f).AddTo(Object);
        for (var i = 0; i < MostCards; i++)
        {
            Child<CellSquadModule>().As(out _cellSquadModule[i]).Named($"Card_{i + 1}").Springing().On(Pin.Top, 0f, -708f).AddTo(Object);
            // Wired once, since the same cards serve every offer. OnClickCard finds out from the
            // card's index which module was meant.
            _cellSquadModule[i].InitCallback(OnClickCard);
            _cellSquadModule[i].PointedChanged = OnPointCard;
        }

        Child<InGameUpgradeInfoView>().As(out _upgradeInfoView).At(Pin.TopLeft, 32f, -40f).AddTo(Object);
        Tag(Title("squadmod").OnTag(), Number(34f).As(out _pickCountText), Block(Ink.Dark.WithAlpha(0.3f)).Size(2f, 36f),
            Headline().As(out _selectPromptText))
            .Gap(24f).Padding(48f, 4f).AtLeast(600f, 64f).Named("Title").At(Pin.Top, 0f, -28f).AddTo(Object);
        Row(
            SteelButton(Icon("ui_reroll", 34f), "reroll_free").Height(64f).AtLeast(300f).As(out _reselectButton).OnClick(OnClickReselect),
            VioletButton(Icon("ui_ad", 34f), "reroll").Height(64f).AtLeast(300f).As(out _reselectAdsButton).OnClick(OnClickAdsReselect),
            Note().As(out _reselectText)).Gap(18f).Named("Rerolls").On(Pin.Bottom, 0f, 54f).AddTo(Object);
        _animator = OpenAndClose(Object);
    }

    /// <summary>
    /// Centres the row: three cards 444 apart stand at -444, 0 and 444, two troops 290 apart at
    /// -145 and 145. Then all move by aside.
    /// </summary>
    private static void Place(Component element, int index, int count, float distance, float aside = 0f)
        => element.Rect.AnchoredPosition = element.Rect.AnchoredPosition with { X = ((index - ((count - 1) / 2f)) * distance) + aside };

    private void PlaceTroops(int count, bool isLesson)
    {
        // Shifts the row so that its last troop lands on LastPupil: for three, aside is -170 - 290
        // = -460, and they stand at -750, -460 and -170.
        var aside = isLesson ? LastPupil - ((count - 1) / 2f * TroopDistance) : 0f;
        // The count may not exceed the arrays; ShowTroops limits it.
        for (var i = 0; i < count; i++)
        {
            Place(_unitRenderTextureViews[i], i, count, TroopDistance, aside);
            Place(_troopInfoBars[i], i, count, TroopDistance, aside);
        }
    }

    private void PlaceCards(int count)
    {
        // Goes through all cards, not just the offered ones, so that those left from a larger
        // offer are hidden.
        for (var i = 0; i < MostCards; i++)
        {
            Place(_cellSquadModule[i], i, count, CardDistance);
            _cellSquadModule[i].Object.SetActive(i < count);
        }
    }
}

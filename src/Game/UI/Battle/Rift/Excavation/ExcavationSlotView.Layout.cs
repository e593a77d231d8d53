using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ExcavationSlotView
{
    /// <summary>From one symbol to the next.</summary>
    private const float Pitch = 100f;
    private const float SymbolSeconds = 0.07f;
    private const float StopSeconds = 0.75f;

    /// <summary>Dark enough for the prize to be read on it.</summary>
    private static readonly Color StoneShade = new(0.58f, 0.54f, 0.62f);

    /// <summary>From the top: the one to come, the one that is shown, and two that have passed.</summary>
    private readonly ReelSymbol[] _symbols = new ReelSymbol[4];
    private Table.Items? _coming;
    private Animator _animator = null!;
    private ElementRect _band = null!;
    private Image _frame = null!;
    private Image _flash = null!;

    /// <summary>A ring round the reel, which says that it matters; none puts it out.</summary>
    public void SetLight(Color? color)
    {
        _frame.Object.SetActive(color != null);
        _frame.Color = color ?? Color.Clear;
    }

    protected override void Build()
    {
        var band = Empty().Size(0f).As(out _band).On(Pin.Middle);
        for (var i = 0; i < _symbols.Length; i++)
        {
            Layers(
                Icon(150f).As(out Image light).On(Pin.Middle),
                Icon(100f).Color(StoneShade).As(out Image stone).On(Pin.Middle),
                Icon(66f).As(out Image item).On(Pin.Middle)).Size(Pitch).On(Pin.Middle, 0f, (1 - i) * Pitch).AddTo(band.Object);
            _symbols[i] = new ReelSymbol(item, light, stone);
        }

        // The shades above and below make a drum of it.
        var drum = Layers(
            Block(Color.FromHex(0x241A3C)),
            band,
            Picture("kit_dusk").Cover(0f, 90f, 0f, 0f),
            Picture("kit_dusk").Cover(0f, 0f, 0f, 90f).Turned(180f),
            Block(Color.Clear).As(out _flash)).With(new Mask()).Cover(5f);
        Layers(Picture("kit_well"), drum, Picture("kit_reel_ring").With(new Breathing()).As(out _frame).Hidden()).Size(128f, 128f)
            .AsRoot(Object);

        _animator = Object.Add(new Animator())
            .Add(nameof(SlotState.Idle), 0f, _ => Turn(1f))
            .Add(nameof(SlotState.Change), SymbolSeconds, Turn, isLoop: true, new ClipEvent(0f, nameof(HandleEventChangeItem), ""))
            .Add(
                nameof(SlotState.Fix), StopSeconds, share => Turn(Ease.OutBack.Apply(share)), isLoop: false,
                new ClipEvent(StopSeconds * 0.37f, nameof(ShowLatch), ""), new ClipEvent(StopSeconds, nameof(HandleEventFinish), ""));
    }

    /// <param name="share">of the shown symbol's way from above into the middle</param>
    private void Turn(float share) => _band.AnchoredPosition = new Vector2(0f, (1f - share) * Pitch);

    private void Advance(Table.Items shown, Table.Items coming)
    {
        _coming = coming;
        _symbols[3].Show(_symbols[2].Row);
        _symbols[2].Show(_symbols[1].Row);
        _symbols[1].Show(shown);
        _symbols[0].Show(coming);
    }

    private void ShowLatch()
    {
        BattleSound.Play("slotmachine_stop");
        Tween.Value(0.45f, 0f, 0.3f, alpha => _flash.Color = Color.White.WithAlpha(alpha), _flash);
    }

    private sealed class ReelSymbol(Image itemImage, Image lightImage, Image stoneImage)
    {
        public Table.Items? Row { get; private set; }

        public void Show(Table.Items? row)
        {
            Row = row;
            if (row == null)
                return;

            itemImage.SetSprite(row.IconNameBig);
            lightImage.SetSprite(ExcavationSlotMachineView.GetLightSpriteName(row));
            stoneImage.SetSprite(ExcavationSlotMachineView.GetStoneSpriteName(row));
        }
    }
}

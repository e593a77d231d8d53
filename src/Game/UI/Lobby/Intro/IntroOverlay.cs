/*
 * Takes over where IntroOpening ends, with the same dark veil and the logo at the same place and
 * scale, so the change isn't noticed. Show fills in picture and name and holds the idle state;
 * BeginClose sets the flag that sends the animator into the closing state. Pose draws both states.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Leads from the opening's last picture over the player's own land into the lobby.</summary>
[Element]
[Template]
public sealed class IntroOverlay : Component
{
    public const float CloseSeconds = 2f;

    private const string Close = nameof(Close);

    private Image _imgIntroBg = null!;
    private Animator _animatorIntro = null!;
    private Label _worldName = null!;
    private bool _isToBattle;

    public void Show(string background, string worldName)
    {
        Object.SetActive(true);
        _imgIntroBg.SetSprite(background);
        _worldName.Text = worldName;
        _animatorIntro.Play("Intro_Close_Idle");
    }

    /// <param name="isToBattle">It ends in the dark then: the lobby behind it isn't shown.</param>
    public void BeginClose(bool isToBattle)
    {
        // Set before the flag, because Pose reads it while the close runs.
        _isToBattle = isToBattle;
        _animatorIntro.SetBool(Close, true);
    }

    protected override void Build()
    {
        Rect.Stretch();
        Layers(
            Block(Color.White).As(out _imgIntroBg),
            TagBanner(Title().As(out _worldName), isGood: true).On(Pin.Bottom, 0f, 220f),
            Block(IntroOpening.Night).As(out Image veil),
            IntroOpening.Logo().As(out Image logo)).As(out ElementGroup whole).Cover().AddTo(Object);
        veil.IsPointerTarget = true;
        logo.Rect.AnchoredPosition = IntroOpening.LogoRest;
        logo.Rect.LocalScale = new Vector3(IntroOpening.LogoRestScale);
        _animatorIntro = Object.Add(new Animator())
            .Add("Intro_Close_Idle", 0f, Pose)
            .Add("Intro_Close", CloseSeconds, Pose)
            .On(Close, true, "Intro_Close");

        void Pose(float share)
        {
            // The idle state has no length, so its share is pinned to 0: veil opaque, logo at
            // rest.
            share = _animatorIntro.State == "Intro_Close" ? share : 0f;
            var leave = Ease.InCubic.Apply(IntroOpening.Share(share, 0.65f, 0.35f));
            // The veil clears in the first 0.4 of the 2 seconds. From 1.3 on, leave brings it back
            // on the way to battle; otherwise the whole group fades out instead.
            veil.Alpha = Math.Max(1f - IntroOpening.Share(share, 0f, 0.2f), _isToBattle ? leave : 0f);
            _imgIntroBg.Rect.LocalScale = new Vector3(1f + (0.08f * share) + (0.3f * leave));
            (whole.Alpha, logo.Alpha) = _isToBattle ? (1f, 1f - leave) : (1f - leave, 1f);
        }
    }
}

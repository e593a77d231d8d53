using Quarnel.Engine.Animation;

namespace Quarnel;

public static partial class Kit
{
    private const float OpenSeconds = 0.25f;
    private const float CloseSeconds = 0.2f;

    /// <summary>
    /// Fades in and out with its animator's "IsOpen", also while the game stands still. Closed, it lets the pointer through.
    /// </summary>
    /// <param name="pose">What else moves meanwhile: gets 0 for closed and 1 for open.</param>
    public static Animator OpenAndClose(GameObject element, Action<float>? pose = null)
    {
        var group = element.GetOrAdd<ElementGroup>();
        var animator = element.Add(new Animator { IsRealTime = true })
            .Add("Closed", 0f, _ => Show(0f, isOpen: false))
            .Add("Open", OpenSeconds, share => Show(Ease.OutCubic.Apply(share), isOpen: true))
            .Add("Close", CloseSeconds, share => Show(1f - Ease.InCubic.Apply(share), isOpen: false))
            .On(IPopup.IsOpen, true, "Open")
            .On(IPopup.IsOpen, false, "Close");
        animator.Play("Closed");
        return animator;

        void Show(float share, bool isOpen)
        {
            if (isOpen && group.Alpha == 0f)
                group.HoldBack();
            (group.Alpha, group.BlocksPointer) = (share, isOpen);
            pose?.Invoke(share);
        }
    }

    /// <summary>Springs up whenever it is switched on, as cards to choose from and rewards do.</summary>
    public static Piece Springing(this Piece piece, float from = 0.8f)
        => piece.With(new PopIn { From = from, Seconds = 0.25f, Overshoots = true });

    /// <summary>Shows only a share of the picture: its <see cref="Image.FillAmount"/>.</summary>
    public static Piece Filling(this Piece picture, FillMode mode = FillMode.Horizontal)
    {
        picture.Object.Get<Image>()!.FillMode = mode;
        return picture;
    }

    /// <summary>Only to be looked at: the pointer reaches what lies below.</summary>
    public static Piece Untouchable(this Piece piece)
    {
        piece.Object.GetOrAdd<ElementGroup>().BlocksPointer = false;
        return piece;
    }

    /// <summary>A picture that keeps the pointer from what lies below.</summary>
    public static Piece Catching(this Piece picture)
    {
        picture.Object.Get<Graphic>()!.IsPointerTarget = true;
        return picture;
    }

    /// <summary>Makes a button of any piece. Under the pointer it rises and gets the ring.</summary>
    public static Piece Rising(Piece body, string ring, float rise = 10f)
    {
        var ground = With(new Image { Color = Clear });
        return Layers(ground, body).With(new PressLook
        {
            Face = ground.Object.Get<Image>()!,
            Content = body.Object.Rect,
            Rise = rise,
            Lip = 0.012f,
            Ring = ring,
        });
    }
}

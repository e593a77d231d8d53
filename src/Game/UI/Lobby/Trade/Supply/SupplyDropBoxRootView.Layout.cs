/*
 * Builds one crate with its parachute, its swing and both attackers. Make creates the view first,
 * since Crate, Missile and Bug store their parts in its fields. The attackers are hidden animators
 * of their own, started by SetDestroyEffect, and each reaches the crate at the moment given by its
 * DestroyTimeS constant. The popup's timer hides the real crate at that same moment, while the
 * attacker's clip shows what is left of it, so the constants tie both sides together.
 */
using Quarnel.Engine.Animation;
using static Quarnel.Kit;

namespace View.Lobby;

public sealed partial class SupplyDropBoxRootView
{
    private const string Attack = "Attack";
    private const float CrateHeight = -80f;

    private Animator? _animator;
    private ItemInventoryView _itemInventoryView = null!;
    private Image _iconImage = null!;
    private Label _countText = null!;
    private GameObject _supplyDropBoxGo = null!;
    private Animator? _destroyEffectBug;
    private Animator? _destroyEffectMissile;

    /// <summary>The same crate in the bug's claws.</summary>
    private SupplyDropBoxRootView? _bugSupplyDropBoxRootView;

    public static Piece Make(out SupplyDropBoxRootView view)
    {
        view = new SupplyDropBoxRootView();
        var parachute = Picture("img_drop_parachute").Size(210f, 178f).On(Pin.Middle, 0f, 62f);
        var hanging = Layers(parachute, view.Crate().On(Pin.Middle, 0f, CrateHeight))
            .Size(210f, 300f).On(Pin.Middle).As(out view._supplyDropBoxGo);
        // The swing moves this inner part and not the root, whose position and scale are set by
        // the Pose of the sky popup.
        var rect = hanging.Object.Rect;
        view._animator = hanging.Object.Add<Animator>()
            .Add("BoxIdle_0", 3.1f, share => Swing(rect, share, 5f), isLoop: true)
            .Add("BoxIdle_1", 3.9f, share => Swing(rect, share, -7f), isLoop: true);
        return Layers(hanging, view.Missile(), view.Bug()).Size(210f, 300f).With(view);
    }

    /// <summary>
    /// One sway to each side and two small bobs per clip. At a quarter of the clip with 5 degrees,
    /// the crate is turned by 5, 10 to the side and 3 down. Start and end are equal, so the loop
    /// has no jump.
    /// </summary>
    private static void Swing(ElementRect hanging, float share, float degrees)
    {
        var wave = MathF.Sin(share * MathF.Tau);
        hanging.LocalRotation = Rotations.AboutZ(wave * degrees);
        hanging.AnchoredPosition = new Vector2(wave * degrees * 2f, MathF.Cos(share * MathF.Tau * 2f) * 3f);
    }

    private Piece Crate() => Layers(
        Picture("img_drop_crate"),
        ItemInventoryView.Make(76f).As(out _itemInventoryView).On(Pin.Middle, 0f, -10f),
        Icon(68f).As(out _iconImage).On(Pin.Middle, 0f, -6f),
        Number(26f).Outlined().As(out _countText).On(Pin.Bottom, 0f, 8f)).Size(140f, 128f);

    private Piece Missile()
    {
        // The clip lasts 0.25 seconds of flight and 0.9 of explosion, 1.15 in all.
        const float Seconds = MissileDestroyTimeS + 0.9f;
        var from = new Vector2(-620f, -620f);
        var missile = Picture("img_drop_missile").Size(260f, 91f).Turned(45f).On(Pin.Middle).Object;
        var canopy = Picture("img_drop_parachute").Size(210f, 178f).On(Pin.Middle).Object;
        var blast = Empty().Size(0f).On(Pin.Middle).Bursting(out var burst, Attack, 0.7f, Color.FromHex(0xFF8A2E), 420f);
        var fireball = Picture("img_drop_blast").Size(300f).On(Pin.Middle).Object;
        var whole = Layers(canopy, blast, fireball, missile).Size(0f).On(Pin.Middle, 0f, CrateHeight).Hidden();
        _destroyEffectMissile = whole.Object.Add<Animator>().Add(Attack, Seconds, Pose);
        return whole;

        void Pose(float share)
        {
            // Below 0 during the flight, 0 at the hit and 1 at the end of the clip.
            var after = ((share * Seconds) - MissileDestroyTimeS) / (Seconds - MissileDestroyTimeS);
            var hasHit = after >= 0f;
            // The missile is still active only on the first frame after the hit, so the burst
            // plays once. This has to come before the line that hides the missile.
            if (hasHit && missile.ActiveSelf)
                burst.Play(Attack);
            missile.SetActive(!hasHit);
            missile.Rect.AnchoredPosition = from * (1f - (share * Seconds / MissileDestroyTimeS));
            // Grows from 0.4 to 1.1 in the first third of the explosion, which is 0.3 seconds.
            fireball.Rect.LocalScale = new Vector3(hasHit ? 0.4f + (0.7f * Ease.OutCubic.Apply(Math.Min(after * 3f, 1f))) : 0f);
            fireball.Get<Image>()!.Alpha = Math.Clamp(2f - (after * 3.5f), 0f, 1f);
            // The loose canopy takes over from the parachute that vanishes with the crate: 142
            // above a parent at -80 is 62, the parachute's own height in Make.
            canopy.Rect.AnchoredPosition = new Vector2(90f * after, 142f + (110f * after));
            canopy.Rect.LocalRotation = Rotations.AboutZ(-50f * after);
            canopy.Get<Image>()!.Alpha = hasHit ? 1f - after : 0f;
        }
    }

    private Piece Bug()
    {
        const float Seconds = BugDestroyTimeS + 1.3f;
        var (from, to) = (new Vector2(-1500f, -380f), new Vector2(1900f, 700f));
        // The twin gets only a crate. Its animators and its own twin stay null, which is why those
        // fields are nullable and the recursion in Init and SetItemTable ends there.
        var twin = _bugSupplyDropBoxRootView = new SupplyDropBoxRootView();
        var loot = twin.Crate().As(out twin._supplyDropBoxGo).On(Pin.Middle).With(twin).Object;
        var wingsUp = Picture("img_drop_bug_0").Size(260f).On(Pin.Middle, -10f, 140f).Object;
        var wingsDown = Picture("img_drop_bug_1").Size(260f).On(Pin.Middle, -10f, 140f).Object;
        var bug = Layers(loot, wingsUp, wingsDown).Size(0f).On(Pin.Middle).Hidden();
        var rect = bug.Object.Rect;
        _destroyEffectBug = bug.Object.Add<Animator>().Add(Attack, Seconds, Pose);
        return bug;

        void Pose(float share)
        {
            var seconds = share * Seconds;
            var after = (seconds - BugDestroyTimeS) / (Seconds - BugDestroyTimeS);
            // Flies in from the left and slows down, then leaves to the upper right and speeds up.
            // Both halves are at zero after 0.75 seconds, so they join without a jump.
            var away = after < 0f ? from * (1f - Ease.OutCubic.Apply(seconds / BugDestroyTimeS)) : to * Ease.InCubic.Apply(after);
            rect.AnchoredPosition = away + new Vector2(0f, CrateHeight + (MathF.Sin(seconds * 18f) * 6f));
            // The twin's crate appears in the claws just as the real one is due to be hidden.
            loot.SetActive(after >= 0f);
            // The two pictures change places 24 times a second, which makes the wings beat.
            wingsUp.SetActive((int)(seconds * 24f) % 2 == 0);
            wingsDown.SetActive(!wingsUp.ActiveSelf);
        }
    }
}

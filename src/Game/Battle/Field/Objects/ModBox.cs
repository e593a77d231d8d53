/*
 * A capturable box that plays its opening and requests its drop on the first capture of each life.
 * Capture states arrive from CaptureSystem; OnOpen does the rest and can be overridden.
 */
using Quarnel.Engine.Animation;

namespace InGame.Actor;

/// <summary>Opens when it is first captured, and gives what is in it only then.</summary>
[Template]
public class ModBox : CaptureObject
{
    private const string OpenFlag = "IsOpen";

    public bool IsOpen { get; set; }

    private Animator Animator => View.ActorAnimationPlayer!.Animator;

    public override void OnChangeCaptureState(CaptureState state)
    {
        base.OnChangeCaptureState(state);
        // The gauge can drain and fill again, but IsOpen stays set, so a second capture gives
        // nothing.
        if (state != CaptureState.Captured || IsOpen)
            return;
        IsOpen = true;
        OnOpen();
    }

    protected override void Build()
    {
        BuildBody("modbox");
        Animator.On(OpenFlag, true, "open");
    }

    protected override Task OnBeforeInitialize(ActorSpawnInfo spawnInfo)
    {
        IsOpen = false;
        Animator.SetBool(OpenFlag, false);
        return Task.CompletedTask;
    }

    protected virtual void OnOpen()
    {
        Animator.SetBool(OpenFlag, true);
        BattleSound.Play("equip");
        LootObject.RequestDrop(this);
    }
}

/*
 * A wait under 0.35 seconds shows nothing, because WaitingLook fades in later.
 */
namespace View;

[Template]
public partial class PopupWaitingScreen
{
    protected override void Build() => WaitingLook.Build(Object);
}

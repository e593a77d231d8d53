/*
 * Takes its whole look from WaitingLook, which holds the back-key lock while enabled.
 */
namespace View;

[Template]
public partial class PopupConnection
{
    protected override void Build() => WaitingLook.Build(Object);
}

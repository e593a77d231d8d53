namespace InGame;

/// <summary>What lies under the pointer on the battle field.</summary>
/// <param name="Point">on the ground</param>
public readonly record struct FieldHit(Vector3 Point, Unit? Troop);

/// <summary>Follows the pressed pointer over the field and tells its bridges. What that means is theirs to say.</summary>
public class InGameInputSystem : GameSystemClass
{
    private readonly Camera _inGameCamera;
    private readonly List<InputBridge<FieldHit>> _bridges = [];
    private Vector2 _formerPoint;
    private bool _isTouching;

    public InGameInputSystem(Camera inGameCamera, CancellationToken sceneExit)
    {
        _inGameCamera = inGameCamera;
        var step = FrameLoop.Current.Streams.EveryFrame.Subscribe(Update);
        sceneExit.Register(step.Dispose);
    }

    public void AddBridge(InputBridge<FieldHit> inGameInputBridge)
    {
        GameSystem.InputManager.AddInputBridge(inGameInputBridge);
        _bridges.Add(inGameInputBridge);
    }

    public void RemoveBridge(InputBridge<FieldHit> inGameInputBridge)
    {
        GameSystem.InputManager.RemoveInputBridge(inGameInputBridge);
        _bridges.Remove(inGameInputBridge);
    }

    private void Update()
    {
        if (Input.WentDown(Key.MouseLeft))
        {
            Release(); // a release and the next press can fall into one frame
            Press();
        }
        _formerPoint = Input.PointerPosition;
        if (!_isTouching)
            return;

        // In the frame of the release too: the troop goes where the pointer was let go.
        var hit = GetHit(Input.PointerPosition);
        Tell(hit, static (bridge, it) => bridge.Drag(it));
        if (hit.Troop != null)
            Tell(hit, static (bridge, it) => bridge.BeginDrag(it));
        if (!Input.IsDown(Key.MouseLeft))
            Release();
    }

    private void Press()
    {
        var pointer = InterfaceSystem.Current.Pointer;
        _isTouching = !pointer.IsTaken;
        if (!_isTouching)
            return;

        // A quick hand has left the troop by the time that a slow frame hears of the press.
        var hit = GetHit(pointer.PressPosition);
        if (hit.Troop == null)
            hit = GetHit(_formerPoint);
        if (hit.Troop != null)
            Tell(hit, static (bridge, it) => bridge.PointerDown(it));
    }

    private void Release()
    {
        if (!_isTouching)
            return;
        _isTouching = false;
        Tell(default, static (bridge, it) =>
        {
            bridge.EndDrag(it);
            bridge.PointerUp(it);
        });
    }

    private FieldHit GetHit(Vector2 screenPoint) => new(
        ScreenSpace.ToGround(screenPoint, camera: _inGameCamera),
        ActorPicker.Find(screenPoint, this, static (actor, _) => actor is Unit { Info.IsPlayable: true }) as Unit);

    private void Tell(FieldHit hit, Action<InputBridge<FieldHit>, FieldHit> tell)
    {
        for (var i = 0; i < _bridges.Count; i++)
        {
            if (!_bridges[i].Pause) // it would say so in the log, in every frame
                tell(_bridges[i], hit);
        }
    }
}

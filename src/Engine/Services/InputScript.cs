namespace Quarnel.Engine;

/// <summary>Plays input at set seconds of real time, to try a screen without hands.</summary>
public sealed class InputScript
{
    private readonly List<(double Second, Action Act)> _acts = [];

    public InputScript(FrameLoop loop) => loop.Streams.FrameEnd.Subscribe(PostDue);

    public void At(double second, Action act) => _acts.Add((second, act));

    private void PostDue()
    {
        for (var i = 0; i < _acts.Count;)
        {
            if (_acts[i].Second > Time.RealNow)
            {
                i++;
                continue;
            }
            var act = _acts[i].Act;
            _acts.RemoveAt(i);
            act();
        }
    }
}

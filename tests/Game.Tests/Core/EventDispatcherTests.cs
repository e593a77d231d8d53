/*
 * Pins down whom an EventDispatcher calls, in which order and how often, also when listeners
 * change the list during a dispatch. The handlers write into _heard, and the tests compare that
 * list as a whole, so order and count are checked together. xUnit makes a new instance for each
 * test, so bus and list start empty.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class EventDispatcherTests
{
    private readonly EventDispatcher<int> _bus = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void TheLastAddedHearsFirstAndOnlyOnce()
    {
        _bus.AddListener(First);
        _bus.AddListener(Second);
        // Adding First again neither doubles it nor moves it to the front: Second is still heard
        // before it. One removal is then enough.
        _bus.AddListener(First);

        _bus.DispatchEvent(7, "x");
        _bus.RemoveListener(First);
        _bus.DispatchEvent(8);

        Assert.Equal(["second 7 x", "first 7 x", "second 8 "], _heard);
    }

    [Fact]
    public void AListenerOfOneTopicHearsOnlyThatAndKeepsItsPlace()
    {
        // The function gives an event's topic: 10 / 10 = 1 reaches First, 20 / 10 = 2 does not.
        // After the change to Topic.All, First hears 30, still behind Second.
        var bus = new EventDispatcher<int>(static number => number / 10);
        bus.AddListener(First, topic: 1);
        bus.AddListener(Second);

        bus.DispatchEvent(10);
        bus.DispatchEvent(20);
        bus.ChangeTopic(First, Topic.All);
        bus.DispatchEvent(30);

        Assert.Equal(["second 10 ", "first 10 ", "second 20 ", "second 30 ", "first 30 "], _heard);
    }

    [Fact]
    public void ListenersMayComeAndGoWhileTheyHear()
    {
        _bus.AddListener(First);
        // The cast picks the overload for delegates. A null listener is not counted, as the count
        // of 2 below shows.
        _bus.AddListener((Action<int, object[]>?)null);
        _bus.AddListener(Once);

        _bus.DispatchEvent(1);
        // Once has removed itself and added Second by now. First is still called, while Second has
        // to wait for the next event.
        Assert.Equal(["once", "first 1 "], _heard);

        _heard.Clear();
        _bus.DispatchEvent(2);
        Assert.Equal(["second 2 ", "first 2 "], _heard);
        Assert.Equal(2, _bus.ListenerCount);

        void Once(int value, object[] args)
        {
            _heard.Add("once");
            _bus.RemoveListener(Once);
            _bus.AddListener(Second);
        }
    }

    [Fact]
    public void WhoRemovesAnOlderListenerHearsTheEventOnce()
    {
        _bus.AddListener(First);
        _bus.AddListener(Second);
        _bus.AddListener(Killer);

        _bus.DispatchEvent(1);

        // Killer removes First before its turn, so First hears neither event. The inner event 2
        // runs to its end before Second gets event 1.
        Assert.Equal(["killer 1", "killer 2", "second 2 ", "second 1 "], _heard);

        void Killer(int value, object[] args)
        {
            _heard.Add($"killer {value}");
            _bus.RemoveListener(First);
            if (value == 1)
                _bus.DispatchEvent(2); // as a kill sends its own event
        }
    }

    [Fact]
    public void AnObjectIsAListenerToo()
    {
        var listener = new Listener(_heard);
        _bus.AddListener(listener);
        _bus.AddListener(listener);
        _bus.DispatchEvent(1);
        _bus.RemoveListener(listener);
        _bus.DispatchEvent(2);

        Assert.Equal(["object 1"], _heard);
    }

    private void First(int value, object[] args) => _heard.Add($"first {value} {string.Join(',', args)}");

    private void Second(int value, object[] args) => _heard.Add($"second {value} {string.Join(',', args)}");

    private sealed class Listener(List<string> heard) : IEventListener<int>
    {
        public void OnEvent(int param, object[] args) => heard.Add($"object {param}");
    }
}

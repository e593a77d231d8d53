/*
 * Follows three input bridges through pausing, resuming and killing by tag. Add registers bridges
 * that write what they are told into _heard, and ClickAll then shows which of them still listen.
 */
namespace Quarnel.Game.Tests.Core;

public sealed class InputBridgeTests
{
    private readonly List<string> _heard = [];

    [Fact]
    public void AGroupIsSilencedAndEndedByItsTag()
    {
        using var game = TestGame.Start();
        var input = game.System.InputManager;
        var troop = Add("troop", "InGameCharacter");
        var card = Add("card", "InGameUI", "Cards");
        var free = Add("free");

        input.PauseInputBridges("InGameCharacter", isCancel: true);
        input.PauseInputBridges("Cards", isCancel: false);
        ClickAll();
        // Pausing with isCancel tells troop of it at once. Card is paused in silence, so of the
        // three clicks only that on free arrives.
        Assert.Equal(["troop cancelled", "free 1"], _heard);

        _heard.Clear();
        input.ResumeInputBridges("InGameUI"); // any of its tags will do
        ClickAll();
        input.KillInputBridges("InGameUI", "InGameCharacter");
        // Troop stays paused, as its tag was not resumed. Killing cancels first and then kills,
        // and follows the order of the tags given: card comes before troop, though troop was added
        // first.
        Assert.Equal(["card 1", "free 1", "card cancelled", "card killed", "troop cancelled", "troop killed"], _heard);
        Assert.Empty(input.GetInputBridges("InGameUI", "InGameCharacter"));

        void ClickAll()
        {
            foreach (var bridge in new[] { troop, card, free })
                bridge.PointerClick(1);
        }

        InputBridge<int> Add(string name, params string[] tags)
        {
            var bridge = new InputBridge<int>
            {
                OnPointerClickEvent = param => _heard.Add($"{name} {param}"),
                OnCancelEvent = _ => _heard.Add($"{name} cancelled"),
                OnKillEvent = _ => _heard.Add($"{name} killed"),
            };
            bridge.AddTags(tags);
            input.AddInputBridge(bridge);
            return bridge;
        }
    }
}

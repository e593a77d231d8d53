using Quarnel.Gallery;

namespace Quarnel.Game.Tests.UI;

/// <summary>The back key and a click beside a popup happen by mistake. Whatever is open then, the player must not pay for it.</summary>
public sealed class SlipTests
{
    private static readonly Action[] Slips = [static () => Input.Tap(Key.Escape), static () => Input.Click(new Vector2(40f, 40f))];

    /// <summary>Shown as in the gallery: a new one joins by itself.</summary>
    public static TheoryData<string> Popups =>
    [
        .. typeof(IPopup).Assembly.GetTypes()
            .Where(static type => !type.IsAbstract && type.IsAssignableTo(typeof(IPopup)) && type.IsDefined(typeof(TemplateAttribute), false))
            .Select(static type => type.Name),
    ];

    [Theory]
    [MemberData(nameof(Popups))]
    public void ASlipClosesOnlyWhatMayGoAndTakesNothing(string address)
    {
        foreach (var slip in Slips)
        {
            using var game = TestGame.Start();
            Templates.Make(nameof(ScreenStage))!.Get<ScreenStage>()!.Address = address;
            foreach (var seconds in new[] { 1.2f, 8f }) // some let nobody go at first
            {
                game.Run(seconds);
                if (game.System.GetCurrentScene()!.PopupRoot_1.Find(address)?.Get<BaseView>() is not { IsShown: true } popup)
                    continue;
                game.Await(Task.WhenAll(game.System.UserData.AllControllers.Where(static it => it.UseLocal).Select(static it => it.SaveToLocal())));
                var (mayGo, before) = (((IPopup)popup).IsPopupClose, SavedProgress.Read());

                slip();
                game.Run(0.6f);

                Assert.True(mayGo || popup is { IsShown: true, IsClosing: false });
                if (popup is not PopupReview) // it asks once
                    Assert.Equal(before, SavedProgress.Read());
            }
            game.TakeErrors();
        }
    }
}

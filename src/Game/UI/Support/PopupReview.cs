/*
 * Turns the slider's value into whole stars and, on sending, opens the store link for a high
 * rating or the feedback popup for a low one. The answer is kept as a ReviewState in the profile:
 * OnClickSend writes ReviewDone before it closes, so OnBeforeClose finds the state set and doesn't
 * write ReviewSkip over it.
 */
using Config;
using UserData;

namespace View;

/// <summary>Asks once for stars. Who gives many is led to the store's page, who gives few is asked what is wrong.</summary>
public partial class PopupReview : CommonPopupView
{
    private const int StoreRating = 4;

    private float _rating;

    private ProfileUserDataController Profile => GameSystem.UserData.Profile;

    public void OnChangeRatingSlider(float value) => SetStarts(value);

    public void SetStarts(float value)
    {
        _rating = MathF.Ceiling(value);
        foreach (var (index, star) in _imgStars.Index())
        {
            // A rating of 3 gives 1 for indexes 0 to 2 and 0 for 3 and 4. A slider value of 2.1
            // lights three stars too, as it is rounded up.
            var fill = Math.Clamp(_rating - index, 0f, 1f);
            if (fill == 1f && star.FillAmount < 1f)
            {
                // The running punch is brought to its end first, so that quick sweeps don't start
                // a new one from a half-changed scale.
                Tween.KillAll(star.Transform, complete: true);
                Tween.PunchScale(star.Transform, 0.5f, 0.25f, vibrato: 1, elasticity: 0f).InRealTime();
            }
            star.FillAmount = fill;
        }
    }

    public void OnClickSend()
    {
        if (IsClosing)
            return;
        if (_rating >= StoreRating)
            Application.OpenLink(LocalConfigAsset.Instance.StoreLink);
        else if (PopupFeedback.CanShow)
            GameSystem.Popup.Spawn<PopupFeedback>()?.Show().Forget();
        Profile.SetReviewState(ReviewState.ReviewDone);
        Close().Forget();
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        _ratingSlider.SetQuietly(0f);
        SetStarts(0f);
    }

    /// <summary>Here, because the back key is an answer too.</summary>
    protected override Task OnBeforeClose()
    {
        if (Profile.LocalData.ReviewState == ReviewState.None)
            Profile.SetReviewState(ReviewState.ReviewSkip);
        return base.OnBeforeClose();
    }
}

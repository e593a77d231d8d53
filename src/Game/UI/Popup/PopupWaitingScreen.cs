namespace View;

/// <summary>Covers the screen for as long as its caller works: <c>using (popup.Wait()) …</c></summary>
public partial class PopupWaitingScreen : View
{
    public IDisposable Wait()
    {
        Show().Forget();
        return new Disposable(this);
    }

    public sealed class Disposable(PopupWaitingScreen view) : IDisposable
    {
        private PopupWaitingScreen? _view = view;

        /// <summary>Once: afterwards the screen is back in the pool and may be somebody else's.</summary>
        public void Dispose()
        {
            _view?.Close().Forget();
            _view = null;
        }
    }
}

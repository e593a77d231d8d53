namespace View;

/// <summary>The bar over an actor's head.</summary>
public class HeadBarView : BaseView;

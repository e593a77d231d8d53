namespace View;

/// <summary>The battle's root view.</summary>
public class InGameView : BaseView;

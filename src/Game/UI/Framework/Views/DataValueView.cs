namespace View;

/// <summary>A number as a time, an amount or a plain count.</summary>
public class DataValueView : View<int>
{
    protected Label? _textCount;

    public DataValueView InitTime(float time, TimeType timeType) => Write(Utility.ToTime(time, timeType));

    public DataValueView InitMoneyNum(int count) => Write(Utility.ToMoneyNum(count));

    public DataValueView InitCount(int count) => Write($"{count}");

    protected override void OnCreate()
    {
        FindLabel();
        base.OnCreate();
    }

    private DataValueView Write(string text)
    {
        FindLabel().Text = text; // also before it is first switched on
        return this;
    }

    private Label FindLabel()
        => _textCount ??= Utility.Get<Label>(this, "TextCount") ?? Object.GetInChildren<Label>(includeInactive: true)
            ?? throw new InvalidOperationException($"'{Object.Name}' has no label for its value");
}

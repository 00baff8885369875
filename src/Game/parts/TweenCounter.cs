namespace Clankdown.Game;

/// <summary>Counts up the number in the label beside it.</summary>
public sealed class TweenCounter : Tween
{
    public int from { get; set; } = 100;
    public int to { get; set; } = 100;
    public string startStr { get; set; } = "";
    public string endStr { get; set; } = "";

    public string value
    {
        set
        {
            if (Node.Get<Label>() is { } label)
                label.Text = value;
        }
    }

    public void SetCurrentValueToEnd() => Write(to);

    protected override void Show(float factor)
    {
        double number = (1.0 - factor) * from + (double)factor * to;
        Write((long)Math.Round(number, MidpointRounding.ToEven));
    }

    void Write(long number) => value = $"{startStr}{Texts.Number(number)}{endStr}";
}

namespace Clankdown.Game;

/// <summary>A foreman's sign, and its words in a box that fades in. Without a title, a different label shows them.</summary>
sealed class TauntBox(Node side)
{
    readonly Node _box = side["tauntBg"];
    readonly Sprite _sign = side.Find<Sprite>("sentient_ai");
    readonly Label _title = side.Find<Label>("taunt_title");
    readonly Label _message = side.Find<Label>("taunt_msg");
    readonly Label _alone = side.Find<Label>("taunt_msg1");
    readonly Label _speaker = side.Find<Label>("name");

    /// <param name="works">The foreman's, from 0.</param>
    public void Show(string? title, string message, int works)
    {
        bool hasTitle = !string.IsNullOrEmpty(title);
        _title.Node.On = _message.Node.On = hasTitle;
        _alone.Node.On = !hasTitle;
        _title.Text = title ?? "";
        _message.Text = message;
        _alone.Text = message;
        _speaker.Term = Foremen.NameOf(works);
        _sign.Name = Foremen.SignOf(works);
        _sign.Node.On = true;
        _box.Replay();
    }

    public void Hide()
    {
        _sign.Node.On = false;
        _box.Rewind();
    }
}

namespace Clankdown.Game;

/// <summary>A foreman's words in a box that fades in. Without a title, a different label shows them.</summary>
sealed class TauntBox(Node box)
{
    readonly Label _title = box.Find<Label>("taunt_title"), _message = box.Find<Label>("taunt_msg"), _alone = box.Find<Label>("taunt_msg1"),
        _speaker = box.Find<Label>("speaker/name");

    public Button CloseButton { get; } = box.Find<Button>("CloseBackGround");

    /// <param name="tier">The foreman's works, from 0; null: those that are being played.</param>
    public void Show(string? title, string message, int? tier = null)
    {
        bool hasTitle = !string.IsNullOrEmpty(title);
        _title.Node.On = _message.Node.On = hasTitle;
        _alone.Node.On = !hasTitle;
        _title.Text = title ?? "";
        _message.Text = message;
        _alone.Text = message;
        _speaker.Term = $"boss_name_Tier{(tier ?? Career.Playing.Works) + 1}";
        box.Replay();
    }

    public void Hide() => box.Rewind();
}

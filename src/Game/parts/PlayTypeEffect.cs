namespace Clankdown.Game;

/// <summary>A typewriter effect on the label beside it: starts when PlayEffect is called; a touch or a key shows the whole text. See also TypeEffect.</summary>
public sealed class PlayTypeEffect : Component
{
    readonly Typewriter _typewriter = new();

    Label? mLabel;
    string mText = "";
    bool mPlay, bProcess;

    public static ref Action? TextFinished => ref App.State<Events>().Finished;

    public int charsPerSecond { get; set; } = 40;

    public void PlayEffect()
    {
        TakeText();
        mPlay = true;
        bProcess = true;
        Enabled = true;
    }

    public void SkipTextAnimation() => _typewriter.Skip();

    protected override void OnStart() => TakeText();

    protected override void OnStep()
    {
        if (App.Current.Input.Touches.Count > 0 || App.Current.Input.PressedAny)
            SkipTextAnimation();
        if (bProcess)
            _typewriter.Begin(mText);
        bProcess = false;
        if (!mPlay || mLabel == null)
            return;

        bool isDone = _typewriter.Type(charsPerSecond);
        _typewriter.Show(mLabel);
        if (!isDone)
            return;

        mPlay = false;
        Enabled = false;
        TextFinished?.Invoke();
    }

    /// <summary>Takes the text off the label, so that it is not visible before it is typed.</summary>
    void TakeText()
    {
        if (mLabel != null || Node.Get<Label>() is not { } label)
            return;

        mLabel = label;
        mText = label.Text;
        bProcess = true;
        label.Text = "";
    }

    sealed class Events
    {
        public Action? Finished;
    }
}

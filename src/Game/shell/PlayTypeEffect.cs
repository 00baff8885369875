namespace Clankdown.Game;

/// <summary>Types the text of the label beside it, letter by letter; a touch shows it at once.</summary>
public sealed class PlayTypeEffect : Component
{
    const string Stops = "\n!.?";
    const int Pause = 4;

    Label? mLabel;
    string mText = "";
    int mOffset;
    double _typed;
    float _pause;
    bool mPlay, bProcess;

    public static ref Action? TextFinished => ref App.State<Events>().Finished;

    public int charsPerSecond { get; set; } = 40;

    public void PlayEffect() => (mPlay, bProcess, Enabled) = (true, true, true);

    public void SkipTextAnimation() => mOffset = Math.Max(0, mText.Length - 1);

    protected override void OnStart()
    {
        mLabel = Node.Get<Label>();
        if (mLabel == null)
            return;
        mText = mLabel.Text;
        mLabel.Text = "";
        bProcess = true;
    }

    protected override void OnStep()
    {
        if (App.Current.Input.Touches.Count > 0)
            SkipTextAnimation();
        if (bProcess)
            (mOffset, bProcess) = (0, false);
        if (!mPlay || mLabel == null)
            return;
        if (mOffset < mText.Length && Clock.Real.Since(_typed) >= _pause)
            Type();
        mLabel.Text = mText[..mOffset];
    }

    void Type()
    {
        charsPerSecond = Math.Max(1, charsPerSecond);
        _typed = Clock.Real.Now;
        _pause = (Stops.Contains(mText[mOffset]) ? Pause : 1f) / charsPerSecond;
        mOffset = Math.Min(mText.Length, mOffset + TextTag.At(mText, mOffset) + 1);
        if (mOffset < mText.Length)
        {
            Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_text_type);
            return;
        }
        (mPlay, Enabled) = (false, false);
        TextFinished?.Invoke();
        Sounds.Stop(nameof(eGroopName.MenuSFX));
    }

    sealed class Events
    {
        public Action? Finished;
    }
}

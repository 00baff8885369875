/*
 * Reveals a label's text piece by piece, at a pace set by charsPerSecond. Being enabled only sets
 * a flag; the next step then captures the whole text, so it must be in the label by then.
 */
namespace Clankdown.Game;

/// <summary>Types the text of the label beside it each time it appears.</summary>
public sealed class TypeEffect : Component
{
    const string Stops = "\n!.?";
    const int Pause = 4;

    Label? mLabel;
    string mText = "";
    int mOffset;
    double mNextChar;
    bool mReset = true;

    /// <summary>
    /// One callback shared by all instances, not one per label.
    /// </summary>
    public static ref Action? TextFinished => ref App.State<Events>().Finished;

    public int charsPerSecond { get; set; } = 40;

    protected override void OnEnable() => mReset = true;

    protected override void OnStep()
    {
        if (mReset)
            Restart();
        if (mLabel == null || mOffset >= mText.Length || Clock.Real.Now < mNextChar)
            return;
        charsPerSecond = Math.Max(1, charsPerSecond);
        // At 40 characters a second the wait is 0.025 seconds, and 0.1 after a stop or line break.
        mNextChar = Clock.Real.Now + (Stops.Contains(mText[mOffset]) ? Pause : 1) / (double)charsPerSecond;
        // The minimum keeps the slice below within the text.
        mOffset = Math.Min(mText.Length, mOffset + TextTag.At(mText, mOffset) + 1);
        mLabel.Text = mText[..mOffset];
        if (mOffset < mText.Length)
        {
            Globals.PlayButtionClickSounds(eGroopName.MenuSFX, eSoundName.X5_sfx_text_type);
            return;
        }
        TextFinished?.Invoke();
        Sounds.Stop(nameof(eGroopName.MenuSFX));
    }

    void Restart()
    {
        (mReset, mOffset, mLabel) = (false, 0, Node.Get<Label>());
        mText = mLabel?.Text ?? "";
    }

    sealed class Events
    {
        public Action? Finished;
    }
}

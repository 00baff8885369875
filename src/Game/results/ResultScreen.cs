using System.Numerics;

namespace Clankdown.Game;

/// <summary>What both result screens share: the title, the robots' cards, and the way back to the menu.</summary>
public abstract class ResultScreen : BaseScreen
{
    const float CountSeconds = 0.7f;

    static readonly Vector4 WonColor = new(0.514f, 0.33f, 0, 1), LostColor = new(0.59f, 0, 0, 1);

    bool _isLeaving;

    /// <summary>The text that says whether a fight was won.</summary>
    public static string VerdictOn(FightAnalysisData fight) => fight.End switch
    {
        FightEnd.Won => "you_win_text",
        FightEnd.TimeUp => "ui_out_of_time",
        _ => "you_lose_text",
    };

    /// <summary>The colour behind it.</summary>
    public static Vector4 BandOf(FightAnalysisData fight) => fight.IsWon ? WonColor : LostColor;

    protected TagTeamController Fight => Node.Enclosing<InGameController>().Fight;

    protected Node Title => Node["result_title"];

    protected Node NextButton => Node["forwardbtn"];

    /// <summary>Whether the animation is still playing; any press skips it.</summary>
    protected Routine? Playing { get; private set; }

    protected override void OnCreate() => NextButton.On = false;

    public override void ShowScreen()
    {
        base.ShowScreen();
        App.Current.Input.MovesFocus = true;
    }

    public override void BackButtonPressed() { }

    public override void DeviceBackKeyPressed()
    {
        if (Playing is { Done: false })
            SkipAnimation();
        else if (NextButton.On)
            GotoRewardScreen();
    }

    /// <summary>Continues to the rewards, once: pressing again while an advert is playing changes nothing.</summary>
    [Press("forwardbtn")]
    public void GotoRewardScreen()
    {
        if (_isLeaving)
            return;

        _isLeaving = true;
        FightStatistics.NoteLeft(Fight.Chosen);
        Leave();
    }

    /// <summary>Leaves the ring.</summary>
    protected abstract void Leave();

    /// <summary>Shows the end of all animations at once.</summary>
    protected abstract void ShowEnd();

    protected override void OnStep()
    {
        if (App.Current.Input.PressedAny && !App.Current.Input.Pressed(Key.Escape))      // Escape counts when it is released
            SkipAnimation();
    }

    /// <summary>Skips the animation, but not before the title is complete, as the player may still be attacking.</summary>
    public virtual void SkipAnimation()
    {
        if (Playing is not { Done: false } playing || Title.IsPlaying())
            return;

        playing.Stop();
        ShowEnd();
        ShowNextButton();
    }

    protected void Begin(IEnumerable<Wait> steps) => Playing = Run(steps);

    protected void ShowTitle(string wonColor)
    {
        string color = Fight.Report.IsWon ? wonColor : "[F23A2A]";
        Title.Own<Label>().Text = $"{color}{Texts.Capitals(VerdictOn(Fight.Report))}[-]";
        Node.Find<Sprite>("text_bg").Color = BandOf(Fight.Report);
    }

    /// <summary>Drops the title below the winner, from where it jumps to its place.</summary>
    protected Wait Slam()
    {
        MenuSounds.Play(eSoundName.X5_sfx_result_slam);
        Node["text_bg"].Replay();
        return Title.Replay();
    }

    /// <summary>Blurs the fight behind the screen. Without post-processing it is darkened instead.</summary>
    /// <param name="clearFrom">Where the blur ends, as a share of the frame's width.</param>
    protected void DimFight(float clearFrom = PostProcessing.Nowhere)
    {
        PostProcessing[] pictures = [.. App.Current.Top.All<PostProcessing>().Where(picture => picture.Active)];
        foreach (PostProcessing picture in pictures)
        {
            picture.m_bIsPaused = true;
            picture.PauseEnds = clearFrom;
        }
        Node["alphaBg"].On = pictures.Length == 0;
    }

    /// <summary>Loads the menu, after an advert if there is one.</summary>
    protected void GoToMenu(bool withAdvert)
    {
        Fight.Leave();
        Sounds.Music.Play(Music.Silence);
        if (withAdvert)
            Reels.Interrupt(Reels.AfterFight, SceneChange.ToMenu);
        else
            SceneChange.ToMenu();
    }

    protected void ShowNextButton()
    {
        NextButton.On = true;
        NextButton["forwardbtnanim"].Replay();
    }

    protected static IEnumerable<Wait> Count(int from, int to, Action<int> show)
    {
        MenuSounds.Play(eSoundName.X5_sfx_counter);
        for (float share = 0; share < 1; share += Clock.Real.Step / CountSeconds)
        {
            show((int)float.Lerp(from, to, share));
            yield return Wait.Step;
        }
        show(to);
    }
}

namespace Clankdown.Game;

/// <summary>
/// The loading screen between scenes. It shows a tip, and the two teams before a fight or the rewards after it. The next scene opens after some time
/// to read, or sooner with a key.
/// </summary>
public sealed class Loading : BaseScreen
{
    const float SecondsToStart = 0.05f, SecondsForTip = 3, SecondsForReward = 0.5f, SecondsForTeams = 1.5f;
    const float AlmostFull = 0.95f, FillPerSecond = 1.5f, SecondsToSlam = 0.6f;
    const float Approach = 2.5f;        // volume of the next arena's ambient sound, relative to that in the arena

    AnyKey _anyKey = null!;
    double _began;
    float _full;
    float _secondsToRead;
    ChosenFight? _fight;        // null on the way to the menu

    Slider ProgressBar => Node.Find<Slider>("progressbar");

    /// <summary>Advice and gossip that was shown, in all launches.</summary>
    public static int TipsSeen { get => Prefs.GetInt("Loading_tips"); set => Prefs.Set("Loading_tips", value); }

    protected override void OnCreate()
    {
        ProgressBar.Value = 0;
        _anyKey = Node["laodingtext"].Add<AnyKey>();
        _fight = SceneChange.Scene == $"{eArena.GameMenu}" ? null : Fights.Chosen;
        int rewards = _fight != null ? 0 : Node.Find<LoadingRewards>("Rewards").PayAndShow();
        bool isStart = _fight == null && Fights.Last == null;
        bool hasRoom = _fight == null && rewards == 0;
        Node.Find<Label>("TipText").Term = ChooseTip(isStart);
        Node["Title"].On = hasRoom;
        Node["Home"].On = hasRoom && !isStart;
        Node["City"].On = !isStart;         // at the start, the title's background stays visible instead
        App.Current.Top["BG"].On = isStart;
        _secondsToRead = isStart ? 0 : SecondsForTip + SecondsForReward * rewards;
        if (_fight != null)
        {
            FightPoster.Show(Node["FightPoster"], _fight);
            _secondsToRead += SecondsForTeams;
            ResolutionManager.IsLow = true;      // the first frame of the fight is prepared during loading
            After(SecondsToSlam, () => MenuSounds.Play(eSoundName.X5_sfx_result_slam));
        }
        Speaker destination = Node.Add<Speaker>();
        destination.Sound = $"arena_{SceneChange.Scene}";
        destination.Volume = Approach;
        destination.Play();
    }

    protected override void OnStart()
    {
        Clock.Game.Scale = 1;       // 0 if the player has left a fight from its pause menu
        _began = Clock.Game.Now;
        Run(LeadOn());
    }

    protected override void OnStep()
    {
        float read = Clock.Game.Since(_began) / SecondsForTip;
        _full = _anyKey.Node.On ? _full + FillPerSecond * Clock.Game.Step : MathF.Min(read, AlmostFull);
        ProgressBar.Value = _full;
    }

    /// <summary>The next advice before a fight, the next gossip on the way back to the menu.</summary>
    string ChooseTip(bool isStart)
    {
        int turn = TipsSeen / 2;        // advice and gossip take turns
        if (!isStart)       // at the start it is not visible long enough to be read
            TipsSeen++;
        string all = _fight != null ? "tip_text_{0}" : "gossip_text_{0}";
        return string.Format(all, turn % Texts.Count(all) + 1);
    }

    IEnumerable<Wait> LeadOn()
    {
        yield return Wait.Seconds(SecondsToStart);
        bool isPressed = false;
        _anyKey.Offer(() => isPressed = true);
        do
            yield return Wait.Step;
        while (!isPressed && Clock.Game.Since(_began) < _secondsToRead);
        App.Current.Load(SceneChange.Scene);
    }
}

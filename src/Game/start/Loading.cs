namespace Clankdown.Game;

/// <summary>
/// Between scenes: shows a loading tip, before a fight the two teams, and after it what it has brought. Once the next scene is ready, a fight waits for any key;
/// the menu comes by itself when the player could read all that, and any key ends it sooner. When the game starts there is nothing to wait for but the menu.
/// </summary>
public sealed class Loading : BaseScreen
{
    const int AdultAge = 16;
    const float SecondsToStart = 0.05f, MostSeconds = 9, SecondsForTip = 3, SecondsForThing = 0.5f;
    const float AlmostFull = 0.95f, FillPerSecond = 1.5f, BillLands = 0.6f;
    const float Approach = 2.5f;        // how loud one hears the place where one goes, beside how it sounds there

    Slider m_ProgressBar = null!;
    Node? _wheel;
    AnyKey _anyKey = null!;
    double _began;
    float _full, _secondsToRead;
    bool _isOver;
    bool _isForFight;
    string levelToLoad = $"{eArena.GameMenu}";

    public override void GetAllHandler()
    {
        m_ProgressBar = Node.Search<Slider>("progressbar");
        m_ProgressBar.Value = 0;
        _wheel = Node.Search("indicator");
        _wheel?.On = false;
        _anyKey = Node["laodingtext"].Add<AnyKey>();
        _isForFight = FightBill.Show(Node["FightBill"], Globals.NextLeveltoLoad);
        int things = _isForFight ? 0 : Node.Search<Homecoming>("Homecoming").Show();
        bool isStart = !_isForFight && Globals.MenuScreenToShow == "";
        Node.Search<Label>("TipText").Term = $"tip_text_{ChooseTip(isStart)}";
        Node["Title"].On = !_isForFight && things == 0;
        Node["Home"].On = Node["Title"].On && !isStart;
        Node["City"].On = !isStart;         // the team of the title has just stood there: its place stays
        App.Current.Top["BG"].On = isStart;
        _secondsToRead = isStart ? 0 : SecondsForTip + SecondsForThing * things;
        if (_isForFight)
        {
            PostProcessing.ChooseResolution();      // its first picture is made ready while this one stands
            After(BillLands, SlamBill);
        }
        else
        {
            _anyKey.Node.Own<Label>().Text = "";    // nobody is asked where it goes on by itself
        }
        Speaker destination = Node.Add<Speaker>();
        destination.Sound = $"arena_{Globals.NextLeveltoLoad}";
        destination.Volume = Approach;
        destination.Loops = true;
        destination.Play();
    }

    protected override void OnStart()
    {
        Clock.Game.Scale = 1;       // a fight may have been left in its pause
        _began = Clock.Game.Now;
        After(SecondsToStart, Begin);
    }

    protected override void OnStep()
    {
        Globals.bIsCustomPopUpActive = false;
        float read = Clock.Game.Since(_began) / SecondsForTip;
        _full = _anyKey.Node.On ? _full + FillPerSecond * Clock.Game.Step : MathF.Min(read, AlmostFull);
        m_ProgressBar.Value = _full;
    }

    static void SlamBill() => Globals.PlayMenuSound(eSoundName.X5_sfx_result_slam);

    /// <summary>
    /// Chooses a tip: what helps at first before what helps later. Advice has odd numbers, and stands before a fight, which waits until it is read;
    /// after a defeat it is advice that fits. The short way home has gossip.
    /// </summary>
    int ChooseTip(bool isStart)
    {
        int seen = Globals.LoadingTipsCnt;
        bool isAdvice = seen % 2 == 0;
        if (isAdvice != _isForFight)
            seen++;
        if (!isStart)       // gone too soon to count
            Globals.LoadingTipsCnt = seen + 1;
        return _isForFight && Globals.m_eFightEndStatus == eFightEndStatus.FIGHT_LOSE ? LostFight.ChooseTip(seen / 2)
            : 1 + seen % Math.Max(1, Texts.Count("tip_text_{0}"));
    }

    void Begin()
    {
        NativeIndicator.Instance.Show();
        _wheel?.On = NativeIndicator.Instance.bIndicatorShowing;
        if (Enum.TryParse(Globals.NextLeveltoLoad, out eArena level))
            levelToLoad = $"{level}";
        else
            Log.Error($"There is no scene \"{Globals.NextLeveltoLoad}\": the menu opens.");
        if (!_isForFight)
            After(MostSeconds, LoadNextSceneForandroid);
        Run(OfferToGoOn());
    }

    /// <summary>Once all is ready, any key goes on. The way home does it by itself, too, when the player could read.</summary>
    IEnumerable<Wait> OfferToGoOn()
    {
        yield return Wait.For(App.Current.Prepare(levelToLoad));
        while (VideoPlayer.IsStartingPlugins)
            yield return Wait.Step;
        _wheel?.On = false;
        _anyKey.Offer(LoadNextSceneForandroid);
        if (!_isForFight)
            After(MathF.Max(0, _secondsToRead - Clock.Game.Since(_began)), LoadNextSceneForandroid);
    }

    void LoadNextSceneForandroid()
    {
        Cancel(LoadNextSceneForandroid);
        NextScene();
    }

    internal void NextScene()
    {
        int age = PluginsManager.GetVariableValue("Legal_Consent_Age") is { Length: > 0 } text ? Util.ConvertStringToInt(text, 0) : AdultAge;
        QNGoogleMobileAds.Instance.AskConsentForIronsource(new(age, AdultAge, IsConsentRequiredForNonGDPRCountries: false), _ =>
        {
            if (_isOver)                // time was up and a key came in the same moment: the scene would be built twice
                return;

            _isOver = true;
            QNAdMediationManager.Initialize(age);
            App.Current.Load(levelToLoad);
        });
    }
}

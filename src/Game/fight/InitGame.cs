using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>The root of an arena: leads from the loaded scene to the first blow.</summary>
public sealed class InitGame : Component
{
    const float GreetingSeconds = 0.5f, SilenceSeconds = 0.3f;

    /// <summary>The countdown before the fight, while it counts.</summary>
    public Countdown? m_objCountdown;

    public TagTeamController? m_objTagTeamController;

    Node? _names;

    protected override void OnCreate()
    {
        Decorate();
        m_objTagTeamController = TagTeamController.Begin(Fights.Chosen, fight => new RingView(fight));
        if (m_objTagTeamController != null)
            return;

        Log.Error($"{App.Current.Scene}: nobody is there to fight");
        App.Current.Load("GameMenu");
    }

    protected override void OnStart()
    {
        if (m_objTagTeamController is { } fight)
            Run(Open(fight));
    }

    /// <summary>Both robots greet, and the countdown runs.</summary>
    IEnumerable<Wait> Open(TagTeamController fight)
    {
        _names = Content.MakePart("screens/parts/countdown/names");
        _names.On = false;
        _names.Find<Label>("own").Term = fight.Players.Fighter.Card.m_eRobotName.NameTerm;
        _names.Find<Label>("rival").Term = fight.Rules.ContainsKey(SpecialRule.HiddenRivals) ? "" : fight.Opponents.Fighter.Card.m_eRobotName.NameTerm;
        yield return Wait.Seconds(GreetingSeconds);

        FightMusic.Begin(fight.Chosen);
        yield return Wait.Seconds(SilenceSeconds);

        m_objCountdown = Content.MakePart("screens/parts/countdown/countdown").Own<Countdown>();
        m_objCountdown.delegateActionAfterFadeOut = () => Begin(fight);
        m_objCountdown.play();
    }

    /// <summary>The first bell.</summary>
    void Begin(TagTeamController fight)
    {
        m_objCountdown?.Node.Destroy();
        m_objCountdown = null;
        _names?.Destroy();
        fight.Input.Open();
        InGameController.InScene?.ShowScreen(InGameScreenNames.HUDSCREEN);
        fight.Resume();
        FirstFight.InScene?.Begin();
    }

    /// <summary>Shows the names together with the robots: without a loading screen before it, a fight is dark at first.</summary>
    protected override void OnStep()
    {
        if (_names is { Alive: true, On: false } && App.Current.Host.ShowsScene)
            _names.On = true;
    }

    protected override void OnDestroy()
    {
        m_objTagTeamController?.Clear();
        m_objTagTeamController = null;
    }

    static void Decorate()
    {
        string path = $"arena_decoration/{App.Current.Scene}_{Season.Name}";
        if (EffectBook.Of(ContentFolder.Shipped).Has(path))
            Content.Make(path);
    }
}

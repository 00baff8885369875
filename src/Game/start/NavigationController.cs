namespace Clankdown.Game;

/// <summary>A debug menu: chooses how and where the career's next fight is played, and starts it. `--scene Developer` opens it.</summary>
public sealed class NavigationController : Component
{
    bool m_bISGarageLevel = true;

    string m_strIngameLevelName => Strings.GetSceneString(m_bISGarageLevel ? eScenes.GARAGE_ARENA : eScenes.TEMPLE_RUINED)!;

    protected override void OnStart() => Show();

    [Press("input")]
    void ChangeInput()
    {
        Globals.bIsSwipeInput = !Globals.bIsSwipeInput;
        Show();
    }

    [Press("level")]
    void ChangeLevel()
    {
        m_bISGarageLevel = !m_bISGarageLevel;
        Show();
    }

    [Press("animation")]
    void ChangeAnimation()
    {
        Globals.m_animationType = Globals.m_animationType == 1 ? 2 : 1;
        Show();
    }

    [Press("play")]
    void Play()
    {
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        GameProgressionController career = GameProgressionController.Instance;
        career.LoadTierData(career.CurrentTierNumber);
        career.UpdateCurrentLadderData(career.CurrentLadderNumber);
        career.SetupPlayerAndOppontRobotcardInfo(career.CurrentFightNumber);
        Globals.CurrentGameMode = eGameModes.LADDER;
        Globals.NextLeveltoLoad = m_strIngameLevelName;
        App.Current.Load(Strings.GetSceneString(eScenes.LOADING_SCENE)!);
    }

    void Show()
    {
        Write("input", Globals.bIsSwipeInput ? "Swipe Based Input" : "Button Base Input");
        Write("level", "Level Name : " + m_strIngameLevelName);
        Write("animation", $"AnimationType : {Globals.m_animationType}");
    }

    void Write(string button, string text) => Node[button].All<Label>(off: true).First().Text = text;
}

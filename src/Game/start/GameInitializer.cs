namespace Clankdown.Game;

/// <summary>Starts the parts of the game, handles events in every scene, and lives as long as the game.</summary>
public sealed partial class GameInitializer : Component
{
    bool _hadNotch;

    public static GameInitializer Instance => One<GameInitializer>(nameof(GameInitializer), survives: true);

    public static bool HasNotch => BaseScreen.HasNotch;

    protected override void OnCreate() => Node.Survives = true;

    protected override void OnEnable() => HearQuests();

    protected override void OnStart()
    {
        _hadNotch = HasNotch;
        QNPushNotification.onNotificationOpened += OnNotificationOpened;
        One<QNPushNotification>(nameof(QNPushNotification), survives: true);
        NativeIndicator.Instance.Create();
    }

    /// <summary>Adapts all screens when the player has changed the shape of the window.</summary>
    protected override void OnStep()
    {
        if (HasNotch == _hadNotch)
            return;

        _hadNotch = HasNotch;
        foreach (BaseScreen screen in App.Current.Top.All<BaseScreen>(off: true))
            screen.UpdateforIphoneX();
        FtueController.Instance.m_FtueMenu?.UpdateIphoneX();
        FtueController.Instance.m_FtueIngame?.UpdateIphoneX();
    }

    protected override void OnDestroy()
    {
        QNPushNotification.onNotificationOpened -= OnNotificationOpened;
    }
}

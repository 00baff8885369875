namespace Clankdown.Compatibility;

/// <summary>Shows how a game offers others: a button with a picture that leads to them.</summary>
public sealed class DemoUI : Component
{
    public NewsPicture? MoreGamesButton;

    public static void Show()
    {
        if (QNMoreGameManger.Instance.bIsMoreGameInitilized)
            QNMoreGameManger.Instance.ShowMoreGames();
    }

    protected override void OnCreate()
    {
        QNPluginsManager.Initialize();
        QNMoreGameManger.Initialize();
    }

    protected override void OnEnable()
    {
        QNMoreGameManger.OnInitilise += OnMoreGameInitialise;
        QNMoreGameManger.OnMoreGameClose += SetMoreGameBtnTexture;
    }

    protected override void OnDisable()
    {
        QNMoreGameManger.OnInitilise -= OnMoreGameInitialise;
        QNMoreGameManger.OnMoreGameClose -= SetMoreGameBtnTexture;
    }

    void OnMoreGameInitialise()
    {
        SetMoreGameBtnTexture();
        QNMoreGameManger.Instance.ShowMoreGamesOnLaunch();
    }

    void SetMoreGameBtnTexture() => MoreGamesButton?.Show(QNMoreGameManger.Instance.GetMoreGamePreviewImage);
}

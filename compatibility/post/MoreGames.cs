using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Shows how a game offers others: a button with a picture that leads to them.</summary>
public sealed class DemoUI : Component
{
    public NewsPicture? MoreGamesButton;

    public static void Show() => QNMoreGameManger.Instance.ShowMoreGames();

    protected override void OnStart()
    {
        SetMoreGameBtnTexture();
        QNMoreGameManger.Instance.ShowMoreGamesOnLaunch();
    }

    void SetMoreGameBtnTexture() => MoreGamesButton?.Show(MoreGameScreen.Next);
}

/// <summary>Another game of the makers, as servers describe it. Its page always has the game's own colours.</summary>
public sealed class StructGameInfo
{
    public string m_GameName = "", m_GooglePlayStoreLink = "";
    public Texture? m_Image, m_Icon;
    public string StoerURL => m_GooglePlayStoreLink;

    internal static StructGameInfo Of(NewsFeedManager.NewsFeed card)
    {
        StructGameInfo game = QNJsonHelper.Deserialize<StructGameInfo>(card.callOfAction) ?? new();
        game.m_Image = game.m_Icon = card.GetPreviewImage();
        return game;
    }
}

/// <summary>The makers' other games as authors keep them.</summary>
public sealed class GameInfoSo
{
    public List<StructGameInfo> GameInfoList = [];
    public string AssetPath = "";

    public void SaveJson() => Util.WriteFile(AssetPath + "/MoreGameInfo.txt", QNJsonHelper.Serialize(this)!);
}

/// <summary>Makes the list on its node endless.</summary>
public sealed class InfinitScritp : Component
{
    LoopScript _loop = null!;

    protected override void OnStart()
    {
        Grid row = Node.All<Grid>().First();
        _loop = new(Node.Own<ScrollView>(), row.Node, row.Cell.X);
    }

    protected override void OnLateStep() => _loop.Reposition();
}

/// <summary>Recycles the entries of an endless list: those that leave on one side return on the other.</summary>
public sealed class LoopScript(ScrollView list, Node row, float size)
{
    public void Reposition()
    {
        float all = size * row.Children.Count;
        foreach (Node thing in row.Children)
        {
            float away = thing.Position.X + row.Position.X + list.Moved.X;
            thing.Position -= Vector3.UnitX * (all * MathF.Round(away / all));
        }
    }
}

/// <summary>How the device is held while other games are shown.</summary>
public enum MOREGAMES_ORIENTATION { LANDSCAPE, POTRIATE }

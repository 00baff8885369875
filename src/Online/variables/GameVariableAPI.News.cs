namespace Clankdown.Game;

/// <content>News that come with the variables.</content>
public static partial class GameVariableAPI
{
    public static void DestroyNewsFeedListImages() => jsonSchema?.DestroyNewsFeedListImages();
}

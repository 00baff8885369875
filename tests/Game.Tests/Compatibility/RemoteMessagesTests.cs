using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class RemoteMessagesTests : MenuTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_message_is_followed_as_soon_as_the_menu_is_there(bool isEarly)
    {
        if (isEarly)
        {
            App.Current.Load("Loading");
            Run(1);
        }
        GameInitializer.Instance.OnRemoteNotificationOpened(new() { pushData = """{"CLOSE":"1"}""" });
        Run(2);
        Assert.Equal(isEarly ? null : "CLOSE;;", NewsFeedScreen.GetData());
        App.Current.Load("GameMenu");
        Run(60);
        Assert.Equal("CLOSE;;", NewsFeedScreen.GetData());
    }
}

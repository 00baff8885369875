using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class UpdateNoticeTests : PlayerTest
{
    const string Update = """{"IsSDKEnable":true,"AppStoreUrlAndroid":"https://example.org/game","NewVersion":"9.0","IsForceUpdate":FORCED}""";

    [Theory]
    [InlineData(true, "ForceUpdate_Btn")]
    [InlineData(false, "Skip_Btn Update_Btn")]
    public void A_newer_version_is_offered_or_must_be_taken(bool isForced, string buttons)
    {
        Node popUp = Offer(isForced);
        Assert.Equal(buttons, string.Join(' ', popUp.All<Button>().Select(button => button.Node.Name)));

        Press(popUp[buttons.Split(' ')[^1]]);
        Run(600);
        Assert.Equal(("Trailer", "https://example.org/game"), (App.Scene, Host.Pages[0].ToString()));
    }

    [Fact]
    public void A_version_that_nobody_wants_to_hear_of_again_is_not_offered_again()
    {
        Node popUp = Offer(isForced: false);
        popUp.Find<Toggle>("Center/Dont_ask").IsOn = true;
        Press(popUp["Skip_Btn"]);
        Await(() => App.Scene == "Loading");
        Assert.False(QNGameUpdateManager.CheckForGameUpdate().IsVersionChanged);
    }

    Node Offer(bool isForced)
    {
        GameVariables.Set("FORCE_GAME_UPDATE", "1");
        GameVariables.Set("forceUpdateConfig", Update.Replace("FORCED", isForced ? "true" : "false"));
        Boot.Start(App);
        App.Load("Trailer");
        Run(30);
        Shown("legal_info_popup").On = false;
        App.Top.All<VideoPlayer>().Single().CheckForUpdate();
        Run(60);        // until it has come up
        return Shown("update_alert_popup");
    }
}

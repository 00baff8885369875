namespace Clankdown.Rules;

/// <content>What the player shares with others.</content>
public sealed partial class FacebookLogin
{
    /// <summary>The page that shows a robot to others.</summary>
    public static string RobotPage => "/zax/facebook/robot.php";

    /// <summary>The page about a beaten foreman.</summary>
    public static string TierPage => "/zax/facebook/tier.php";

    /// <summary>A story is saved beside the analytics events.</summary>
    public void FacebookStorySharing(string action, string objectType, string objectUrl) => AnalyticsFile.Add("Story", action, objectType, objectUrl);
}

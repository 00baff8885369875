namespace Clankdown.Game;

/// <summary>The social login.</summary>
public sealed partial class FacebookLogin
{
    /// <summary>The page that shows a robot to others.</summary>
    public static string RobotPage => "/zax/facebook/robot.php";

    /// <summary>The page that tells of a beaten foreman.</summary>
    public static string TierPage => "/zax/facebook/tier.php";

    public static FacebookLogin instance => Single<FacebookLogin>.It ??= new();

    public static void Init() => _ = instance;

    public static bool IsAutherizeForPublish => Prefs.GetText("IsAutherizeForPublish") == bool.TrueString;

    public void FacebookStorySharing(string action, string objectType, string objectUrl) { }
}

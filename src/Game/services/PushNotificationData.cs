namespace Clankdown.Game;

/// <summary>A message that reaches the player outside the game.</summary>
public sealed partial class PushNotificationData
{
    public int pnid;
    public string message = "";
    public string pushData = "";
}

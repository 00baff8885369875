namespace Clankdown.Compatibility;

/// <summary>Hears on one maker's telephones that a notification has opened the game. The stored schedule tells it by itself.</summary>
public sealed class MsgFromXcode : Component
{
    public void OpenFromLocalNotification(string message) { }
    public void OpenFromRemoteNotification(string message) { }

    protected override void OnCreate() => Node.Survives = true;
}

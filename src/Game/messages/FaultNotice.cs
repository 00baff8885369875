namespace Clankdown.Game;

/// <summary>The notice that a part of the game has failed. If the scene ends before it could be read, the next scene shows it again.</summary>
public sealed class FaultNotice : Component
{
    const float Comes = 0.4f, Stays = 12;       // seconds

    string _message = "";
    string? _scene;
    double _told;

    public static void Show(string message) => new Node(nameof(FaultNotice)).Add<FaultNotice>()._message = message;

    protected override void OnCreate() => Node.Survives = true;

    protected override void OnStep()
    {
        if (!App.Current.IsSettled)
            return;

        if (_scene != App.Current.Scene)
        {
            _scene = App.Current.Scene;
            _told = Clock.Real.Now;
            DropDownNotificationConroller.Instance.Play(_message, Comes, Stays, bHigherPriority: true);
        }
        else if (Clock.Real.Since(_told) > Stays)
            Node.Destroy();
    }
}

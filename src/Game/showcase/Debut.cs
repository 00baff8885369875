namespace Clankdown.Game;

/// <summary>A robot that has just been bought steps forward, over whatever screen comes next. It stays until a press, or for half a minute.</summary>
public sealed class Debut : Component
{
    const string Part = "new_robot";

    /// <summary>The one that is shown; usually none.</summary>
    public static Debut? Now => Node.Named(Part)?.Get<Debut>();

    /// <summary>Called when it covers the page, and when the page can be seen again.</summary>
    public static ref Action<bool>? Covered => ref App.State<Events>().Covered;

    public static void Begin(eRobotCardName robot, Node? parent)
    {
        Node debut = Content.MakePart($"Prefabs/{Part}", parent);
        debut.Search<Sprite>("Robot").Name = $"large-{robot}";
        debut.Search<Label>("Name").Term = $"{robot}_name";
        Globals.PlayMenuSound(eSoundName.X5_sfx_level_up);
    }

    [Press("cover")]
    public void End() => Node.Destroy();

    protected override void OnStart() => Covered?.Invoke(true);

    protected override void OnDestroy() => Covered?.Invoke(false);

    sealed class Events
    {
        public Action<bool>? Covered;
    }
}

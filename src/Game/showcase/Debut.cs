namespace Clankdown.Game;

/// <summary>A robot that has just been bought steps forward, over whatever screen comes next. It stays until a press, or for half a minute.</summary>
public sealed class Debut : Component
{
    const string Part = "new_robot";

    /// <summary>The one that is shown; usually none.</summary>
    public static Debut? Now => Node.Named(Part)?.Get<Debut>();

    public static void Begin(eRobotCardName robot, Node? parent)
    {
        Node debut = Content.MakePart($"Prefabs/{Part}", parent);
        debut.Search<Sprite>("Robot").Name = $"large-{robot}";
        debut.Search<Label>("Name").Term = $"{robot}_name";
        Globals.PlayMenuSound(eSoundName.X5_sfx_level_up);
    }

    [Press("cover")]
    public void End() => Node.Destroy();
}

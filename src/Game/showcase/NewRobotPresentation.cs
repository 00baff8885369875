namespace Clankdown.Game;

/// <summary>Presents a robot that has just been bought, over any screen, until the player presses something or half a minute has passed.</summary>
public sealed class Debut : Component
{
    const string Part = "new_robot";

    /// <summary>The presentation being shown, if any.</summary>
    public static Debut? Now => Node.Named(Part)?.Get<Debut>();

    public static void Begin(eRobotCardName robot, Node? parent)
    {
        Node debut = Content.MakePart($"Prefabs/{Part}", parent);
        debut.Search<Sprite>("Robot").Name = $"large-{robot}";
        debut.Search<Label>("Name").Term = $"{robot}_name";
        MenuSounds.Play(eSoundName.X5_sfx_level_up);
    }

    [Press("cover")]
    public void End() => Node.Destroy();
}

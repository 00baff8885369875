namespace Clankdown.Game;

/// <summary>Presents a robot that has just been bought, over any screen, until the player presses something or half a minute has passed.</summary>
public sealed class NewRobotPresentation : Component
{
    const string Part = "new_robot";

    /// <summary>The one that is shown, if any.</summary>
    public static NewRobotPresentation? Now => Node.Named(Part)?.Get<NewRobotPresentation>();

    public static void Begin(eRobotCardName robot, Node? parent)
    {
        Node shown = Content.MakePart($"screens/parts/{Part}", parent);
        shown.Find<Sprite>("Robot").Name = $"large-{robot}";
        shown.Find<Label>("Name").Term = robot.NameTerm;
        MenuSounds.Play(eSoundName.X5_sfx_level_up);
    }

    [Press("cover")] public void End() => Node.Destroy();
}

namespace Clankdown.Game;

/// <summary>Presents a robot that has just been bought, over any screen, until the player presses something or half a minute has passed.</summary>
public sealed class Debut : Component
{
    const string Part = "new_robot";

    /// <summary>The presentation being shown, if any.</summary>
    public static Debut? Now => Node.Named(Part)?.Get<Debut>();

    /// <summary>Called with true when it covers the screen, and with false when it ends.</summary>
    public static ref Action<bool>? Covered => ref App.State<Events>().Covered;

    public static void Begin(eRobotCardName robot, Node? parent)
    {
        Node debut = Content.MakePart($"Prefabs/{Part}", parent);
        debut.Search<Sprite>("Robot").Name = $"large-{robot}";
        debut.Search<Label>("Name").Term = $"{robot}_name";
        MenuSounds.Play(eSoundName.X5_sfx_level_up);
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

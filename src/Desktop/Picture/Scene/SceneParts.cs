using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>What the renderer needs of a running scene, found in one traversal of its nodes.</summary>
sealed class SceneParts
{
    const string Places = "arenas/";

    /// <summary>The arena. While menus change there may be several: this is the last one.</summary>
    public Model? Place { get; private set; }

    /// <summary>The 3D camera; null if the scene is flat.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>The arena's light in a fight; null elsewhere.</summary>
    public LightKey? Light { get; private set; }

    /// <summary>The wet floor or the water. It is only reflecting while it is enabled.</summary>
    public RealtimeReflections? Surface { get; private set; }

    public CloudShadows? Clouds { get; private set; }

    public List<Model> Robots { get; } = [];

    /// <summary>Robots on the bench.</summary>
    public List<Model> Resting { get; } = [];

    public List<Particles> Effects { get; } = [];

    public List<Light> Lights { get; } = [];

    /// <summary>The name of an arena, or null for another model.</summary>
    public static string? ArenaOf(Model? model)
    {
        bool isArena = model != null && model.Path.StartsWith(Places, StringComparison.Ordinal);
        return isArena ? model!.Path[Places.Length..] : null;
    }

    /// <summary>Whether a robot belongs to the rivals, and the player's team has the same one.</summary>
    public bool IsTwin(Model robot)
    {
        return IsRivals(robot) && (Robots.Exists(IsSame) || Resting.Exists(IsSame));

        bool IsSame(Model other) => other.Path == robot.Path && !IsRivals(other);
    }

    public void Read(Node top)
    {
        (Place, Camera, Light, Surface, Clouds) = (null, null, null, null, null);
        Robots.Clear();
        Resting.Clear();
        Effects.Clear();
        Lights.Clear();
        Visit(top, isOn: true);
    }

    static bool IsRivals(Model robot) => robot.Node.Get<AnimationController>() is { Side: RobotType.OPPONENT };

    void Visit(Node node, bool isOn)
    {
        isOn &= node.On;
        foreach (Component part in node.Components)
            if (part is Model model)
                Add(model, isOn && model.Enabled);
            else if (isOn && (part.Enabled || part is RealtimeReflections))
                Add(part);
        foreach (Node child in node.Children)
            Visit(child, isOn);
    }

    void Add(Component part)
    {
        switch (part)
        {
            case LightSettingLoader chosen:
                Light = chosen.Light;
                break;
            case RealtimeReflections surface:
                Surface = surface;
                break;
            case CloudShadows clouds:
                Clouds = clouds;
                break;
            case Particles effect when effect.IsPlaying || effect.IsPaused:
                Effects.Add(effect);
                break;
            case Light light:
                Lights.Add(light);
                break;
            case Camera camera:
                Camera = camera;
                break;
        }
    }

    void Add(Model model, bool isOn)
    {
        bool isArena = ArenaOf(model) != null;
        if (isArena && isOn)
            Place = model;
        else if (!isArena && model.Path != "")
            (isOn ? Robots : Resting).Add(model);
    }
}

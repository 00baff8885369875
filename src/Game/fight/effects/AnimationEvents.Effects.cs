using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <content>Starts particle effects. Each one ends by itself.</content>
public sealed partial class AnimationEvents
{
    internal const string Folder = "effects/impacts/";

    /// <summary>How far in front of the bone, towards the camera, an effect is placed, so that the body does not hide it.</summary>
    const float NearBone = 0.8f;

    const float OverFloor = 0.1f;

    /// <summary>The template for a handler or a member of eVFXNames; some names are spelled differently.</summary>
    public static string EffectOf(string name)
    {
        string plain = name.StartsWith("m_", StringComparison.Ordinal) ? name[2..] : name;
        if (plain.StartsWith("Vantrix_", StringComparison.Ordinal))
            return Folder + plain;

        string file = plain.ToLowerInvariant() switch
        {
            "forwarddash" => "forward_dash",
            "ripoffshortcircuit" => "ripoff_short_circuit",
            var attack when attack.EndsWith("attack1", StringComparison.Ordinal) => attack[..^1],
            var same => same,
        };
        return Folder + file;
    }

    /// <summary>Blows of a better card glow more.</summary>
    static string Graded(string effect, RobotCardInfo card) => $"{effect}_{card.RobotCardType}_{(int)card.RobotRank}";

    /// <summary>Shows an effect exactly where a part of the body is now.</summary>
    internal void ShowAt(string part, [CallerMemberName] string effect = "")
    {
        if (Find(part) is { } found && Make(EffectOf(effect), found.Bone) is { } made)
            made.World = GetSpartEffectPos(found.Part);
    }

    /// <summary>Shows an effect that follows a part of the body.</summary>
    internal void ShowOn(string part, [CallerMemberName] string effect = "") => PlaceOn(part, EffectOf(effect));

    /// <summary>Shows an effect on the floor below a part of the body.</summary>
    void ShowBelow(string part, [CallerMemberName] string effect = "")
    {
        if (Find(part) is not { } found || Make(EffectOf(effect), found.Bone) is not { } made)
            return;

        made.World = GetSpartEffectPos(found.Part) with { Y = OverFloor };
        made.WorldRotation = Quaternion.Identity;
    }

    /// <summary>Shows an effect in front of a part of the body, as the camera sees it. It stays where it is.</summary>
    internal void PlaceBefore(string part, string path)
    {
        if (Find(part) is not { } found || Make(path, found.Bone) is not { } made)
            return;

        Vector3 place = GetSpartEffectPos(found.Part);
        made.World = Eye is { } eye ? Vector3.Lerp(eye, place, NearBone) : place;
    }

    void PlaceOn(string part, string path)
    {
        if (Find(part) is not { } found || Make(path, found.Bone) is not { } made)
            return;

        if (found.Bone != null)
            made.MoveTo(found.Bone, keepWorld: true);
        made.Position = Vector3.Zero;
    }

    /// <summary>Where the camera is: if the rival's own camera films its special, there.</summary>
    Vector3? Eye => Robot.Rival is { MySpecialCamera.bSPCamActive: true, MySPCam: { } filming } ? filming.Node.World : gc?.Node.World;

    internal Node? Make(string path, Node? bone)
    {
        if (Content.Make(path) is not { } made)
            return null;

        made.WorldRotation = Node.WorldRotation;
        if (made.Get<Particles>() is { } particles)
            particles.Bone = bone;
        return made;
    }

    /// <summary>A part of the body by its exact name, with its bone if there is one; null, and an error, for anything else.</summary>
    internal (SparkingPartReactant Part, Node? Bone)? Find(string text)
    {
        if (Strings.FindMember<SparkingPartReactant>(text) is not { } part)
        {
            Log.Error($"{Node.Name}: \"{text}\" is no part of the body ({string.Join(", ", Enum.GetNames<SparkingPartReactant>())})");
            return null;
        }
        Node? bone = GetTransformForSparkEffect(part);
        if (bone != null || part is SparkingPartReactant.No_Part or SparkingPartReactant.Weapon_Gun_CTRL)
            return (part, bone);

        Log.Error($"{Node.Name} has no {part}");
        return null;
    }
}

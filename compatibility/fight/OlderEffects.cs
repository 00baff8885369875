using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Older names for the effects of clip events. The game itself names an effect and its place: "heavyattack_GRADE_RANK Head".</summary>
public static class OlderEffects
{
    /// <summary>The ending of an effect that has a version for each card.</summary>
    internal const string Graded = "_GRADE_RANK";

    extension(AnimationEvents it)
    {
        public GameCamera? gc => GameCamera.InScene;
        public Node? Head => it.GetTransformForSparkEffect(SparkingPartReactant.Head);
        public Node? Neck => it.GetTransformForSparkEffect(SparkingPartReactant.Neck);
        public Node? MiddleBody => it.GetTransformForSparkEffect(SparkingPartReactant.MiddleBody);
        public Node? LeftKnee => it.GetTransformForSparkEffect(SparkingPartReactant.LeftKnee);
        public Node? RightKnee => it.GetTransformForSparkEffect(SparkingPartReactant.RightKnee);
        public Node? LeftHand => it.GetTransformForSparkEffect(SparkingPartReactant.LeftHand);
        public Node? RightHand => it.GetTransformForSparkEffect(SparkingPartReactant.RightHand);
        public Node? LeftFoot => it.GetTransformForSparkEffect(SparkingPartReactant.LeftFoot);
        public Node? RightFoot => it.GetTransformForSparkEffect(SparkingPartReactant.RightFoot);

        /// <summary>The effect of the robot's last blow.</summary>
        public eVFXNames m_eVFXNames
        {
            get => Enum.GetValues<eVFXNames>().FirstOrDefault(name => it.BlowsEffect?.StartsWith(FileOf($"{name}") + Graded, StringComparison.Ordinal) == true);
            set => it.Arm(value, it.m_BodyPartToShowVfx);
        }

        /// <summary>Where the rival shows it.</summary>
        public string? m_BodyPartToShowVfx
        {
            get => it.BlowsEffect is { } effect ? $"{Enum.GetValues<SparkingPartReactant>().FirstOrDefault(part => part.Word == effect[(effect.IndexOf(' ') + 1)..])}" : null;
            set => it.Arm(it.m_eVFXNames, value);
        }

        /// <summary>The bone of a body part; none for a weapon, or for no part at all.</summary>
        public Node? GetTransformForSparkEffect(SparkingPartReactant part) => part.Word is { } word ? it.Node.Search("Robot " + word.Replace("Foot", "Toe0")) : null;

        public Vector3 GetSpartEffectPos(SparkingPartReactant part) => it.GetTransformForSparkEffect(part)?.World ?? Vector3.Zero;
        public void PlayActionReactionSound(eVFXNames blow) => it.PlayHit(FileOf($"{blow}") + Graded);
        public void GetupRobot(string ignored) => it.GetupRobot();
        public void InitSparkingEffectPartsOfReactant() { }
        public void Tag_Setup() { }

        void Arm(eVFXNames blow, string? part) =>
            it.HitEffect($"{FileOf($"{blow}")}{Graded} {Strings.FindMember<SparkingPartReactant>(part ?? "")?.Word ?? "Head"}");
    }

    extension(SparkingPartReactant part)
    {
        /// <summary>The bone of a part, as clips write it; null for a weapon, or for no part at all.</summary>
        internal string? Word => part switch
        {
            SparkingPartReactant.Head => "Head",
            SparkingPartReactant.Neck => "Neck",
            SparkingPartReactant.MiddleBody => "Spine2",
            SparkingPartReactant.LeftKnee => "L Calf",
            SparkingPartReactant.RightKnee => "R Calf",
            SparkingPartReactant.LeftHand => "L Hand",
            SparkingPartReactant.RightHand => "R Hand",
            SparkingPartReactant.LeftFoot => "L Foot",
            SparkingPartReactant.RightFoot => "R Foot",
            _ => null,
        };
    }

    /// <summary>The effect of an older event, or of a member of eVFXNames. Some are spelled differently.</summary>
    public static string FileOf(string name)
    {
        string plain = name.StartsWith("m_", StringComparison.Ordinal) ? name[2..] : name;
        if (plain.StartsWith("Vantrix_", StringComparison.Ordinal))
            return plain;

        return plain.ToLowerInvariant() switch
        {
            "forwarddash" => "forward_dash",
            "ripoffshortcircuit" => "ripoff_short_circuit",
            var attack when attack.EndsWith("attack1", StringComparison.Ordinal) => attack[..^1],
            var same => same,
        };
    }
}

/*
 * Translates older effect and body-part names into the effect strings used by AnimationEvents, and
 * back again. An effect string is a file name, the graded ending, a space and a bone word. FileOf
 * supplies the first piece from an eVFXNames member and Word the last from a SparkingPartReactant.
 * The two m_ properties keep no state: each getter parses BlowsEffect, and each setter reads the
 * other half there before Arm builds a new string for HitEffect. Enum member names are therefore
 * working data, not just labels.
 */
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
        // Word gives "L Foot", which the search turns into "Robot L Toe0"; effect strings keep "L
        // Foot".
        public Node? LeftFoot => it.GetTransformForSparkEffect(SparkingPartReactant.LeftFoot);
        public Node? RightFoot => it.GetTransformForSparkEffect(SparkingPartReactant.RightFoot);

        /// <summary>The effect of the robot's last blow.</summary>
        public eVFXNames m_eVFXNames
        {
            // Graded is part of the prefix so that "tinyattack" does not match
            // "tinyattack2_GRADE_RANK Head". With no effect, or one without that ending, the
            // result is the enum's zero value, Invalid.
            get => Enum.GetValues<eVFXNames>().FirstOrDefault(name => it.BlowsEffect?.StartsWith(FileOf($"{name}") + Graded, StringComparison.Ordinal) == true);
            // Keeps the place already in BlowsEffect; with no effect there, Arm gets null and
            // picks Head.
            set => it.Arm(value, it.m_BodyPartToShowVfx);
        }

        /// <summary>Where the rival shows it.</summary>
        public string? m_BodyPartToShowVfx
        {
            // Cuts at the first space only, because bone words contain spaces too:
            // "heavyattack_GRADE_RANK L Calf" leaves "L Calf", which gives "LeftKnee". An unknown
            // word gives "No_Part".
            get => it.BlowsEffect is { } effect ? $"{Enum.GetValues<SparkingPartReactant>().FirstOrDefault(part => part.Word == effect[(effect.IndexOf(' ') + 1)..])}" : null;
            set => it.Arm(it.m_eVFXNames, value);
        }

        /// <summary>The bone of a body part; none for a weapon, or for no part at all.</summary>
        public Node? GetTransformForSparkEffect(SparkingPartReactant part) => part.Word is { } word ? it.Node.Search("Robot " + word.Replace("Foot", "Toe0")) : null;

        // Parts without a bone word, such as No_Part, give the zero vector.
        public Vector3 GetSpartEffectPos(SparkingPartReactant part) => it.GetTransformForSparkEffect(part)?.World ?? Vector3.Zero;
        // Passes the graded name without a place, for example "heavyattack_GRADE_RANK" for
        // m_heavyAttack1.
        public void PlayActionReactionSound(eVFXNames blow) => it.PlayHit(FileOf($"{blow}") + Graded);
        public void GetupRobot(string ignored) => it.GetupRobot();
        // Nothing to prepare: bones are searched for at each request.
        public void InitSparkingEffectPartsOfReactant() { }
        public void Tag_Setup() { }

        // m_smallAttack2 with "LeftKnee" becomes "smallattack2_GRADE_RANK L Calf". A null part, or
        // one without a bone word, falls back to Head, so the string always names a place.
        void Arm(eVFXNames blow, string? part) =>
            it.HitEffect($"{FileOf($"{blow}")}{Graded} {Strings.FindMember<SparkingPartReactant>(part ?? "")?.Word ?? "Head"}");
    }

    /// <summary>
    /// Word is read in both directions, to build effect strings and to recognise their parts, so
    /// the words must stay distinct.
    /// </summary>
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
        // Must come before the lowering below, since these names keep their capitals:
        // m_Vantrix_Gunflash1 gives "Vantrix_Gunflash1".
        if (plain.StartsWith("Vantrix_", StringComparison.Ordinal))
            return plain;

        // Only a final 1 after "attack" is dropped: m_heavyAttack1 gives "heavyattack", but
        // m_heavyAttack2 gives "heavyattack2" and m_blockeffect1 keeps its digit.
        return plain.ToLowerInvariant() switch
        {
            "forwarddash" => "forward_dash",
            "ripoffshortcircuit" => "ripoff_short_circuit",
            var attack when attack.EndsWith("attack1", StringComparison.Ordinal) => attack[..^1],
            var same => same,
        };
    }
}

/// <summary>All effects of the ring. The numbers distinguish blows.</summary>
public enum eVFXNames
{
    /// <summary>
    /// Has to stay first: as the zero value it is what m_eVFXNames returns when nothing matches.
    /// </summary>
    Invalid,
    /// <summary>
    /// FileOf derives the effect's name from the member's, so renaming a member changes which
    /// effect is asked for.
    /// </summary>
    m_tinyAttack1, m_tinyAttack2, m_tinyAttack3, m_smallAttack1, m_smallAttack2, m_mediumAttack1, m_mediumAttack2, m_heavyAttack1, m_heavyAttack2,
    m_superHeavyAttack1, m_superHeavyAttack2, m_extremeAttack1, m_extremeAttack2,
    m_traileffect_bronze_0, m_traileffect_silver_0, m_traileffect_gold_0, m_sp1_traileffect1, m_sp1_traileffect2, m_sp2_traileffect1,
    m_sp2_traileffect2, m_sp3_traileffect1, m_sp3_traileffect2, m_sp1_genarationeffect1, m_sp1_genarationeffect2, m_sp2_genarationeffect1,
    m_sp2_genarationeffect2, m_sp3_genarationeffect1, m_sp3_genarationeffect2,
    m_blockeffect1, m_blockeffect2, m_blockeffect3, m_blockeffect1_flip, m_blockeffect2_flip, m_blockeffect3_flip,
    /// <summary>
    /// The last two have their own cases in FileOf, which put the underscores in: "forward_dash"
    /// and "ripoff_short_circuit".
    /// </summary>
    m_falleffect1, m_falleffect2, m_falleffect3, m_forwardDash, m_ripOffShortCircuit,
    m_jackhammer_sp3_1, m_heart, m_hazmat_sp1, m_hazmat_sp2, m_hazmat_sp3, m_threax_traileffect, m_secutor_traileffect, m_cryobot_sp1, m_cryobot_sp2,
    m_ghostface_sp1, m_ghostface_sp1_start, m_cryobot_sp3, m_depthcharge_sp1_genarate, m_depthcharge_sp2, m_depthcharge_sp2_genarate, m_tyrant_sp3_1,
    m_tyrant_sp3_2, m_tyrant_sp1, m_decbella_disc_bullet, m_laser, m_ninja_weapon, m_ninja_weapon2, m_dreadbot_wall, m_dreadbot_pantagone,
    m_cyberlich_head, m_zerog_fire, m_smashy_sp1_hands, m_shaoshi_hit, m_drakon_sp1_hands, m_drakon_sp2, m_drakon_fireball_sp3,
    m_drakon_fireballs_sp3, m_drakon_firespit_sp3, m_oblitra_gun, m_oblitrator_missile, m_onslaught_missile, m_onslaught_missile_1,
    m_anubis_pyramid_destroy, m_anubis_sp2_thunder, m_anubis_storm, m_duhh_fart, m_explode_1, m_explode_2, m_explode_3, m_explode_4, m_explode_5,
    m_smoke, m_smoke_1, m_forty4_sp3_hands, m_forty4_sp3_drag, m_gravity, m_blue_fire, m_fire, m_trigore_wall, m_trigore_wall_impact, m_tornado,
    m_starfighter_fire, m_redsun_sp2_start, m_redsun_sp2_stone, m_redsun_sp2, m_redsun_sp3_hands, m_redsun_sp3_lhands, m_electric, m_electric1,
    m_electric2, m_kaotika_fireball_sp3, m_kaotika_firespit_sp3, m_cake, m_hazmat_gun, m_dust, m_ice, m_drilling, m_threax_sword, m_cloud_thunder,
    m_tyrant_fire, m_dreadbot_fire, m_gravity_1, m_drakon_win, m_dreadbot_win, m_mrsmashy_win, m_anubis_win, m_cloud_thunder_1, m_cam_click,
    m_Vantrix_electric, m_Vantrix_Gunflash1, m_Vantrix_jetpack_fire, m_Vantrix_sp, m_Vantrix_sp1, m_Vantrix_sp2, m_Vantrix_sp3,
}

/// <summary>The attach points of effects: parts of the body.</summary>
public enum SparkingPartReactant
{
    /// <summary>
    /// No_Part must stay first, as the zero value for an unrecognised place. A new part needs a
    /// case in Word, or its effects appear at the Head.
    /// </summary>
    No_Part, Head, Neck, MiddleBody, LeftKnee, RightKnee, LeftHand, RightHand, LeftFoot, RightFoot, Weapon_Gun_CTRL,
}

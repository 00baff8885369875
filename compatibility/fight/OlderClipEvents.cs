/*
 * Answers clip events by showing effects, weapons and trails on a robot. Most events are one line
 * that hands the part's name to a helper, and the helper gets the event method's own name through
 * CallerMemberName and turns it into the effect's file, so renaming such a method changes what it
 * loads. The helpers differ in where the effect goes: before the part, at it, on its bone or on
 * the floor. Make checks the part and creates the effect for them. Apart from these,
 * TriggerAnimatedVFX keeps the latest animated effect in fields, which the speed and mesh trail
 * methods use afterwards.
 */
using System.Runtime.CompilerServices;

namespace Clankdown.Compatibility;

/// <summary>Clip events that no table of the game names any more. Add this to a robot's node, and its clips can name them again.</summary>
public sealed class OlderClipEvents : Component
{
    /// <summary>
    /// Used where an effect is loaded directly by its file, without going through Events.Show.
    /// </summary>
    const string Folder = "effects/impacts/";

    /// <summary>How far in front of the bone, towards the camera, an effect is placed.</summary>
    const float NearBone = 0.8f;

    /// <summary>
    /// Replaces the height of the part in ShowFall, so that the dust lies just above zero however
    /// high the part is.
    /// </summary>
    const float OverFloor = 0.1f;

    /// <summary>Plays the latest animated effect.</summary>
    public ClipPlayer? vfxAnimationptr;

    /// <summary>
    /// Says that the latest effect has a clip to play, not that it is still running: it is not
    /// cleared when the clip ends, only by the next TriggerAnimatedVFX or by ResetVFXClipSpeed.
    /// EffectRun checks the player itself as well.
    /// </summary>
    public bool m_bIsANimatedVFXPlaying;

    /// <summary>The effect's speed before a quick-time event slowed it.</summary>
    public float originalSpeed;

    /// <summary>Trails inside that effect.</summary>
    public List<Node>? Mesh_animation_trail;

    /// <summary>
    /// Looked up at the first use and then kept, so the node's AnimationEvents is not searched for
    /// at each event.
    /// </summary>
    AnimationEvents Events => field ??= Node.Own<AnimationEvents>();
    RobotConfig Body => Events.animController.robotConfiguration;

    /// <summary>Where the camera is: if the rival's own camera films its special, there.</summary>
    Vector3? Eye => Events.animController.Rival is { MySpecialCamera.bSPCamActive: true, MySPCam: { } filming } ? filming.Node.World : Events.gc?.Node.World;

    /// <summary>
    /// The run whose speed may be changed, or null. The player has to be alive, since the effect
    /// can be gone before the quick-time event ends, and the current clip has to be named exactly
    /// "Take 001"; with any other clip, both speed methods do nothing.
    /// </summary>
    ClipRun? EffectRun => m_bIsANimatedVFXPlaying && vfxAnimationptr is { Alive: true, Current: { } run } && run.Clip.Name == "Take 001" ? run : null;

    /// <summary>
    /// This event and the next four have empty bodies: a clip can name them and nothing happens,
    /// whatever is passed.
    /// </summary>
    [ClipEvent] public void CalculateHeightOffset(string part) { }
    [ClipEvent] public void FadeIntoSecondaryMusic() { }        // the music follows the fight by itself
    [ClipEvent] public void FadeIntoPrimaryMusic() { }
    [ClipEvent] public void RestetAnimSpeed() { }
    [ClipEvent] public void InitSparkingEffectPartsOfReactant() { }

    /// <summary>
    /// The text has to be the name of an eWeaponBodyPart. Weapon calls the lambda only if it finds
    /// that member, and otherwise logs an error and leaves the weapons as they are.
    /// </summary>
    [ClipEvent] public void ShowWeapon(string part) => Weapon(part, weapon => Body.ShowWeapons(weapon));
    [ClipEvent] public void HideWeapon(string part) => Weapon(part, weapon => Body.HideWeapons(weapon));
    /// <summary>
    /// These trails belong to the robot's configuration, unlike the mesh trails below, which come
    /// with the latest animated effect. If the list is null, nothing happens.
    /// </summary>
    [ClipEvent] public void ShowSpecialWeaponTrailEffect() => Switch(Body.SpecialMove_Weapon_trail, true);
    [ClipEvent] public void HideSpecialWeaponTrailEffect() => Switch(Body.SpecialMove_Weapon_trail, false);
    /// <summary>
    /// Works on the list that TriggerAnimatedVFX fills, so a clip has to name that event first. The
    /// trails start switched off and are not seen until this is called.
    /// </summary>
    [ClipEvent] public void ShowMeshAnimTrailEffect() => Switch(Mesh_animation_trail, true);
    [ClipEvent] public void HideMeshAnimTrailEffect() => Switch(Mesh_animation_trail, false);

    /// <summary>
    /// Loads an effect by the file name in the event and remembers its player. The player and the
    /// flag are cleared before loading, so that after a failed load the speed methods do not reach
    /// back to the effect before it.
    /// </summary>
    [ClipEvent]
    public void TriggerAnimatedVFX(string effect)
    {
        (vfxAnimationptr, m_bIsANimatedVFXPlaying) = (null, false);
        if (Content.Make(Folder + effect) is not { } made)
            return;

        // Set once: the effect starts where the robot stands and is not moved along with it by
        // this class.
        made.World = Node.World;
        vfxAnimationptr = made.All<ClipPlayer>().FirstOrDefault();
        // The comparison with true also covers an effect without a ClipPlayer, where the left side
        // is null.
        m_bIsANimatedVFXPlaying = vfxAnimationptr?.Clips.Any() == true;
        // Only trails on nodes named "mesh_anim_trail" are kept. The list is null if the effect
        // has no trail at all, and empty if it has others only; Switch does nothing for either.
        Mesh_animation_trail = made.All<Trail>().ToList() is { Count: > 0 } trails
            ? [.. trails.Select(trail => trail.Node).Where(node => node.Name == "mesh_anim_trail")] : null;
        Switch(Mesh_animation_trail, false);
    }

    /// <summary>A special's quick-time event slows everything that moves.</summary>
    public void ChangeVFXClipSpeed(float speed)
    {
        // Without a running effect the call is ignored, and originalSpeed keeps its old value.
        if (EffectRun is not { } run)
            return;

        // Has to be stored before the next line overwrites it. Each call stores the speed it
        // finds: after a change from 1 to 0.2, a second call would store 0.2, so ResetVFXClipSpeed
        // belongs between two changes.
        originalSpeed = run.Speed;
        run.Speed = speed;
    }

    /// <summary>
    /// Gives back the speed that ChangeVFXClipSpeed stored, so that has to be called first.
    /// Afterwards the effect is forgotten: it plays on, but its speed can't be changed again until
    /// TriggerAnimatedVFX makes another.
    /// </summary>
    public void ResetVFXClipSpeed()
    {
        if (EffectRun is not { } run)
            return;

        run.Speed = originalSpeed;
        (vfxAnimationptr, m_bIsANimatedVFXPlaying) = (null, false);
    }

    /// <summary>Shows the effect where the robot stands if no part of the body is named.</summary>
    [ClipEvent]
    public void Depthcharge_sp2(string part)
    {
        // "No_Part" is compared as text, before PartOf sees it. Anything else goes to ShowBefore,
        // which gets the name of this method as the effect and reports a part it does not know.
        if (part != nameof(SparkingPartReactant.No_Part))
            ShowBefore(part);
        else if (Content.Make(Folder + "depthcharge_sp2") is { } made)
            made.World = Node.World;
    }

    /// <summary>Shows the effect in the middle of the ring.</summary>
    [ClipEvent]
    public void Vantrix_sp(string part)
    {
        // The part is only checked, not used for the place: a wrong name is logged and shows
        // nothing, while a right one makes the effect and leaves it where it was created.
        if (PartOf(part) != null)
            Content.Make(Folder + nameof(Vantrix_sp));
    }

    /// <summary>
    /// These six add OlderEffects.Graded to the file's name before Make looks for the effect. They
    /// are placed like those of ShowBefore.
    /// </summary>
    [ClipEvent] public void TinyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void SmallAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void MediumAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void HeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void SuperHeavyAttack1(string part) => ShowGraded(part);
    [ClipEvent] public void ExtremeAttack1(string part) => ShowGraded(part);

    /// <summary>
    /// The Trigger events show nothing themselves. Arm only notes the blow and the part in
    /// AnimationEvents, and a later one overwrites both. The part is stored as plain text, without
    /// the check that the other events make.
    /// </summary>
    [ClipEvent] public void TriggerTinyAttack1(string part) => Arm(eVFXNames.m_tinyAttack1, part);
    [ClipEvent] public void TriggerTinyAttack2(string part) => Arm(eVFXNames.m_tinyAttack2, part);
    [ClipEvent] public void TriggerSmallAttack1(string part) => Arm(eVFXNames.m_smallAttack1, part);
    [ClipEvent] public void TriggerSmallAttack2(string part) => Arm(eVFXNames.m_smallAttack2, part);
    [ClipEvent] public void TriggerMediumAttack1(string part) => Arm(eVFXNames.m_mediumAttack1, part);
    [ClipEvent] public void TriggerMediumAttack2(string part) => Arm(eVFXNames.m_mediumAttack2, part);
    [ClipEvent] public void TriggerHeavyAttack1(string part) => Arm(eVFXNames.m_heavyAttack1, part);
    [ClipEvent] public void TriggerHeavyAttack2(string part) => Arm(eVFXNames.m_heavyAttack2, part);
    [ClipEvent] public void TriggerSuperHeavyAttack1(string part) => Arm(eVFXNames.m_superHeavyAttack1, part);
    [ClipEvent] public void TriggerSuperHeavyAttack2(string part) => Arm(eVFXNames.m_superHeavyAttack2, part);
    [ClipEvent] public void TriggerExtremeAttack1(string part) => Arm(eVFXNames.m_extremeAttack1, part);
    [ClipEvent] public void TriggerExtremeAttack2(string part) => Arm(eVFXNames.m_extremeAttack2, part);
    [ClipEvent] public void TriggerFallEffect1(string part) => Arm(eVFXNames.m_falleffect1, part);
    [ClipEvent] public void TriggerFallEffect2(string part) => Arm(eVFXNames.m_falleffect2, part);
    [ClipEvent] public void TriggerFallEffect3(string part) => Arm(eVFXNames.m_falleffect3, part);

    /// <summary>
    /// BlockEffect1 is the light guard, while 2 and 3 both count as heavy and differ only in the
    /// file that their names lead to.
    /// </summary>
    [ClipEvent] public void BlockEffect1(string part) => ShowGuard(part, isHeavy: false);
    [ClipEvent] public void BlockEffect2(string part) => ShowGuard(part, isHeavy: true);
    [ClipEvent] public void BlockEffect3(string part) => ShowGuard(part, isHeavy: true);

    /// <summary>
    /// Besides showing dust, each of these calls Events.HitFloor.
    /// </summary>
    [ClipEvent] public void FallEffect1(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect2(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect3(string part) => ShowFall(part);

    /// <summary>
    /// From here to Vantrix_sp3, the method's name chooses the effect and the part chooses the
    /// place, a little towards the camera so that the body does not hide it. To add an effect of
    /// this kind, add a method with the fitting name; ShowBefore has to be called directly in it,
    /// because CallerMemberName gives the name of the nearest caller.
    /// </summary>
    [ClipEvent] public void TinyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void TinyAttack3(string part) => ShowBefore(part);
    [ClipEvent] public void SmallAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void MediumAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void HeavyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void SuperHeavyAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void ExtremeAttack2(string part) => ShowBefore(part);
    [ClipEvent] public void Jackhammer_sp3_1(string part) => ShowBefore(part);
    [ClipEvent] public void Cryobot_sp1(string part) => ShowBefore(part);
    [ClipEvent] public void Cryobot_sp2(string part) => ShowBefore(part);
    [ClipEvent] public void Ghostface_sp1(string part) => ShowBefore(part);
    [ClipEvent] public void Ghostface_sp1_start(string part) => ShowBefore(part);
    [ClipEvent] public void Cryobot_sp3(string part) => ShowBefore(part);
    [ClipEvent] public void Decbella_disc_bullet(string part) => ShowBefore(part);
    [ClipEvent] public void Laser(string part) => ShowBefore(part);
    [ClipEvent] public void Ninja_weapon(string part) => ShowBefore(part);
    [ClipEvent] public void Ninja_weapon2(string part) => ShowBefore(part);
    [ClipEvent] public void Dreadbot_wall(string part) => ShowBefore(part);
    [ClipEvent] public void Smashy_sp1_hands(string part) => ShowBefore(part);
    [ClipEvent] public void Drakon_sp1_hands(string part) => ShowBefore(part);
    [ClipEvent] public void Drakon_sp2(string part) => ShowBefore(part);
    [ClipEvent] public void Drakon_fireballs_sp3(string part) => ShowBefore(part);
    [ClipEvent] public void Oblitra_gun(string part) => ShowBefore(part);
    [ClipEvent] public void Oblitrator_missile(string part) => ShowBefore(part);
    [ClipEvent] public void Anubis_pyramid_destroy(string part) => ShowBefore(part);
    [ClipEvent] public void Anubis_sp2_thunder(string part) => ShowBefore(part);
    [ClipEvent] public void Anubis_storm(string part) => ShowBefore(part);
    [ClipEvent] public void Explode_1(string part) => ShowBefore(part);
    [ClipEvent] public void Explode_2(string part) => ShowBefore(part);
    [ClipEvent] public void Explode_3(string part) => ShowBefore(part);
    [ClipEvent] public void Explode_4(string part) => ShowBefore(part);
    [ClipEvent] public void Smoke(string part) => ShowBefore(part);
    [ClipEvent] public void Forty4_sp3_hands(string part) => ShowBefore(part);
    [ClipEvent] public void Forty4_sp3_drag(string part) => ShowBefore(part);
    [ClipEvent] public void Trigore_wall(string part) => ShowBefore(part);
    [ClipEvent] public void Trigore_wall_impact(string part) => ShowBefore(part);
    [ClipEvent] public void Kaotika_fireball_sp3(string part) => ShowBefore(part);
    [ClipEvent] public void Kaotika_firespit_sp3(string part) => ShowBefore(part);
    [ClipEvent] public void Vantrix_electric(string part) => ShowBefore(part);
    [ClipEvent] public void Vantrix_jetpack_fire(string part) => ShowBefore(part);
    [ClipEvent] public void Vantrix_sp1(string part) => ShowBefore(part);
    [ClipEvent] public void Vantrix_sp2(string part) => ShowBefore(part);
    [ClipEvent] public void Vantrix_sp3(string part) => ShowBefore(part);

    /// <summary>
    /// From here to Cloud_thunder, effects are placed once, exactly at the part, and stay there
    /// when the robot moves on. The camera plays no role.
    /// </summary>
    [ClipEvent] public void Heart(string part) => ShowAt(part);
    [ClipEvent] public void Shaoshi_hit(string part) => ShowAt(part);
    [ClipEvent] public void Dreadbot_win(string part) => ShowAt(part);
    [ClipEvent] public void Mrsmashy_win(string part) => ShowAt(part);
    [ClipEvent] public void Anubis_win(string part) => ShowAt(part);
    [ClipEvent] public void Cam_click(string part) => ShowAt(part);
    [ClipEvent] public void Hazmat_sp3(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp3_1(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp3_2(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp1(string part) => ShowAt(part);
    [ClipEvent] public void Dreadbot_pantagone(string part) => ShowAt(part);
    [ClipEvent] public void Drakon_fireball_sp3(string part) => ShowAt(part);
    [ClipEvent] public void Drakon_firespit_sp3(string part) => ShowAt(part);
    [ClipEvent] public void Onslaught_missile(string part) => ShowAt(part);
    [ClipEvent] public void Onslaught_missile_1(string part) => ShowAt(part);
    [ClipEvent] public void Explode_5(string part) => ShowAt(part);
    [ClipEvent] public void Smoke_1(string part) => ShowAt(part);
    [ClipEvent] public void Tornado(string part) => ShowAt(part);
    [ClipEvent] public void Redsun_sp2_stone(string part) => ShowAt(part);
    [ClipEvent] public void Redsun_sp2(string part) => ShowAt(part);
    [ClipEvent] public void Redsun_sp3_hands(string part) => ShowAt(part);
    [ClipEvent] public void Redsun_sp3_lhands(string part) => ShowAt(part);
    [ClipEvent] public void Electric(string part) => ShowAt(part);
    [ClipEvent] public void Electric1(string part) => ShowAt(part);
    [ClipEvent] public void Hazmat_gun(string part) => ShowAt(part);
    [ClipEvent] public void Ice(string part) => ShowAt(part);
    [ClipEvent] public void Drilling(string part) => ShowAt(part);
    [ClipEvent] public void Cloud_thunder(string part) => ShowAt(part);

    /// <summary>
    /// From here on, effects are attached to the bone and move with it, as suits trails, flames and
    /// things that are held.
    /// </summary>
    [ClipEvent] public void ForwardDash(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_bronze_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_silver_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_gold_0(string part) => ShowOn(part);
    [ClipEvent] public void Threax_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Secutor_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Zerog_fire(string part) => ShowOn(part);
    [ClipEvent] public void Duhh_fart(string part) => ShowOn(part);
    [ClipEvent] public void Starfighter_fire(string part) => ShowOn(part);
    [ClipEvent] public void Drakon_win(string part) => ShowOn(part);
    [ClipEvent] public void SP1_TrailEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP1_TrailEffect2(string part) => ShowOn(part);
    [ClipEvent] public void SP1_GenarationEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP1_GenarationEffect2(string part) => ShowOn(part);
    [ClipEvent] public void SP2_TrailEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP2_TrailEffect2(string part) => ShowOn(part);
    [ClipEvent] public void SP2_GenarationEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP2_GenarationEffect2(string part) => ShowOn(part);
    [ClipEvent] public void SP3_TrailEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP3_TrailEffect2(string part) => ShowOn(part);
    [ClipEvent] public void SP3_GenarationEffect1(string part) => ShowOn(part);
    [ClipEvent] public void SP3_GenarationEffect2(string part) => ShowOn(part);
    [ClipEvent] public void Hazmat_sp1(string part) => ShowOn(part);
    [ClipEvent] public void Hazmat_sp2(string part) => ShowOn(part);
    [ClipEvent] public void Depthcharge_sp1_genarate(string part) => ShowOn(part);
    [ClipEvent] public void Depthcharge_sp2_genarate(string part) => ShowOn(part);
    [ClipEvent] public void Cyberlich_head(string part) => ShowOn(part);
    [ClipEvent] public void Gravity(string part) => ShowOn(part);
    [ClipEvent] public void Blue_fire(string part) => ShowOn(part);
    [ClipEvent] public void Fire(string part) => ShowOn(part);
    [ClipEvent] public void Redsun_sp2_start(string part) => ShowOn(part);
    [ClipEvent] public void Electric2(string part) => ShowOn(part);
    [ClipEvent] public void Cake(string part) => ShowOn(part);
    [ClipEvent] public void Dust(string part) => ShowOn(part);
    [ClipEvent] public void Threax_sword(string part) => ShowOn(part);
    [ClipEvent] public void Tyrant_fire(string part) => ShowOn(part);
    [ClipEvent] public void Dreadbot_fire(string part) => ShowOn(part);
    [ClipEvent] public void Gravity_1(string part) => ShowOn(part);
    [ClipEvent] public void Cloud_thunder_1(string part) => ShowOn(part);
    [ClipEvent] public void Vantrix_Gunflash1(string part) => ShowOn(part);

    /// <summary>Shows an effect in front of a part of the body, as the camera sees it. It stays where it is.</summary>
    void ShowBefore(string part, [CallerMemberName] string effect = "") => PlaceBefore(Make(part, OlderEffects.FileOf(effect)), part);

    /// <summary>The same, in the version for the robot's card.</summary>
    void ShowGraded(string part, [CallerMemberName] string effect = "") => PlaceBefore(Make(part, OlderEffects.FileOf(effect) + OlderEffects.Graded), part);

    /// <summary>
    /// NearBone is a share of the way from the camera to the part, not a distance. With the camera
    /// at (0, 2, 10) and the part at (0, 1, 0), the effect goes to (0, 1.2, 2), so it stands
    /// further off the body when the camera is further away. Without a camera it stays where it was
    /// made.
    /// </summary>
    void PlaceBefore(Node? made, string part)
    {
        if (made != null && Eye is { } eye)
            made.World = Vector3.Lerp(eye, PlaceOf(part), NearBone);
    }

    /// <summary>Shows an effect exactly where a part of the body is now.</summary>
    void ShowAt(string part, [CallerMemberName] string effect = "")
    {
        // Make comes first because it checks the name: PlaceOf is reached only with a part that
        // exists.
        if (Make(part, OlderEffects.FileOf(effect)) is { } made)
            made.World = PlaceOf(part);
    }

    /// <summary>Shows an effect that follows a part of the body.</summary>
    void ShowOn(string part, [CallerMemberName] string effect = "")
    {
        // The order matters here too: Make returns null for an unknown name, so Enum.Parse is not
        // reached with one. If there is no bone to follow, the effect is already made and stays
        // where it is.
        if (Make(part, OlderEffects.FileOf(effect)) is not { } made || Events.GetTransformForSparkEffect(Enum.Parse<SparkingPartReactant>(part)) is not { } bone)
            return;

        made.MoveTo(bone);
        // Has to follow MoveTo: the position now counts from the bone, and zero puts the effect
        // right on it.
        made.Position = Vector3.Zero;
    }

    /// <summary>Shows dust on the floor below a part of the body.</summary>
    void ShowFall(string part, [CallerMemberName] string effect = "")
    {
        // "floor" takes the place of the part's own word, so one effect serves all parts. The part
        // still gives X and Z: one at (2, 1.5, 3) puts the dust at (2, 0.1, 3).
        if (Make(part, OlderEffects.FileOf(effect), "floor") is { } made)
            made.World = PlaceOf(part) with { Y = OverFloor };
        // Stands outside the condition, so the fall counts even if no dust could be made.
        Events.HitFloor();
    }

    /// <summary>
    /// A part without a word has no guard effect, and is passed over without an error; only a name
    /// that PartOf does not know is logged.
    /// </summary>
    void ShowGuard(string part, bool isHeavy, [CallerMemberName] string effect = "")
    {
        if (PartOf(part)?.Word is { } place)
            Events.ShowGuard(OlderEffects.FileOf(effect), isHeavy, place);
    }

    /// <summary>
    /// Both fields are written together, so that a blow is not paired with the part of the one
    /// before.
    /// </summary>
    void Arm(eVFXNames blow, string part) => (Events.m_eVFXNames, Events.m_BodyPartToShowVfx) = (blow, part);

    /// <summary>Makes an effect for a part of the body; in the scene, if the part has no bone.</summary>
    Node? Make(string part, string effect, string? place = null)
    {
        // PartOf has already logged the mistake, so the callers just do nothing when they get
        // null.
        if (PartOf(part) is not { } found)
            return null;

        // With a word for the place, the effect is looked up as its name, a space and that word,
        // as in "<effect> floor", and Show gets the robot's card as well. With neither a given
        // place nor a word for the part, the file is loaded by the effect's name alone. Either way
        // the result can be null.
        return (place ?? found.Word) is { } where ? Events.Show($"{effect} {where}", Events.animController.Card)?.Node : Content.Make(Folder + effect);
    }

    /// <summary>
    /// Enum.Parse throws for an unknown name, so call this only after Make or PartOf has accepted
    /// the same text.
    /// </summary>
    Vector3 PlaceOf(string part) => Events.GetSpartEffectPos(Enum.Parse<SparkingPartReactant>(part));

    /// <summary>A part of the body by its exact name; null, and an error, for anything else.</summary>
    SparkingPartReactant? PartOf(string text)
    {
        if (Strings.FindMember<SparkingPartReactant>(text) is { } part)
            return part;

        Log.Error($"{Node.Name}: \"{text}\" is no part of the body ({string.Join(", ", Enum.GetNames<SparkingPartReactant>())})");
        return null;
    }

    /// <summary>
    /// Turns the text into a place for a weapon before anything is shown or hidden. The error lists
    /// the names that are allowed, to help whoever writes the clip's events.
    /// </summary>
    static void Weapon(string part, Action<eWeaponBodyPart> show)
    {
        if (Strings.FindMember<eWeaponBodyPart>(part) is { } weapon)
            show(weapon);
        else
            Log.Error($"\"{part}\" is no place for a weapon ({string.Join(", ", Enum.GetNames<eWeaponBodyPart>())})");
    }

    /// <summary>
    /// Trails can be destroyed along with their effect while the list still holds them, so each is
    /// asked whether it is alive before it is switched. A null list counts as empty.
    /// </summary>
    static void Switch(List<Node>? trails, bool on)
    {
        foreach (Node trail in trails ?? [])
            if (trail.Alive)
                trail.On = on;
    }
}

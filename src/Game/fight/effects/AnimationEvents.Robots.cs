namespace Clankdown.Game;

/// <content>Effects of single robots. Each handler shows the effect of its name; the clips say when, and at which part of the body.</content>
public sealed partial class AnimationEvents
{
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

    [ClipEvent] public void Heart(string part) => ShowAt(part);
    [ClipEvent] public void Hazmat_sp3(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp3_1(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp3_2(string part) => ShowAt(part);
    [ClipEvent] public void Tyrant_sp1(string part) => ShowAt(part);
    [ClipEvent] public void Dreadbot_pantagone(string part) => ShowAt(part);
    [ClipEvent] public void Shaoshi_hit(string part) => ShowAt(part);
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
    [ClipEvent] public void Dreadbot_win(string part) => ShowAt(part);
    [ClipEvent] public void Mrsmashy_win(string part) => ShowAt(part);
    [ClipEvent] public void Anubis_win(string part) => ShowAt(part);
    [ClipEvent] public void Cam_click(string part) => ShowAt(part);

    [ClipEvent] public void Hazmat_sp1(string part) => ShowOn(part);
    [ClipEvent] public void Hazmat_sp2(string part) => ShowOn(part);
    [ClipEvent] public void Threax_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Secutor_traileffect(string part) => ShowOn(part);
    [ClipEvent] public void Depthcharge_sp1_genarate(string part) => ShowOn(part);
    [ClipEvent] public void Depthcharge_sp2_genarate(string part) => ShowOn(part);
    [ClipEvent] public void Cyberlich_head(string part) => ShowOn(part);
    [ClipEvent] public void Zerog_fire(string part) => ShowOn(part);
    [ClipEvent] public void Duhh_fart(string part) => ShowOn(part);
    [ClipEvent] public void Gravity(string part) => ShowOn(part);
    [ClipEvent] public void Blue_fire(string part) => ShowOn(part);
    [ClipEvent] public void Fire(string part) => ShowOn(part);
    [ClipEvent] public void Starfighter_fire(string part) => ShowOn(part);
    [ClipEvent] public void Redsun_sp2_start(string part) => ShowOn(part);
    [ClipEvent] public void Electric2(string part) => ShowOn(part);
    [ClipEvent] public void Cake(string part) => ShowOn(part);
    [ClipEvent] public void Dust(string part) => ShowOn(part);
    [ClipEvent] public void Threax_sword(string part) => ShowOn(part);
    [ClipEvent] public void Tyrant_fire(string part) => ShowOn(part);
    [ClipEvent] public void Dreadbot_fire(string part) => ShowOn(part);
    [ClipEvent] public void Gravity_1(string part) => ShowOn(part);
    [ClipEvent] public void Drakon_win(string part) => ShowOn(part);
    [ClipEvent] public void Cloud_thunder_1(string part) => ShowOn(part);
    [ClipEvent] public void Vantrix_Gunflash1(string part) => ShowOn(part);

    /// <summary>Shows the effect where the robot stands if no part of the body is named.</summary>
    [ClipEvent]
    public void Depthcharge_sp2(string part)
    {
        if (part != nameof(SparkingPartReactant.No_Part))
            ShowBefore(part);
        else if (Make(EffectOf(nameof(Depthcharge_sp2)), null) is { } made)
            made.World = Node.World;
    }

    /// <summary>Shows the effect in the middle of the ring.</summary>
    [ClipEvent]
    public void Vantrix_sp(string part)
    {
        if (Find(part) != null)
            Make(EffectOf(nameof(Vantrix_sp)), null);
    }

    [ClipEvent] public void CalculateHeightOffset(string part) { }
}

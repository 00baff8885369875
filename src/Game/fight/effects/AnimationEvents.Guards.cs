using System.Numerics;
using System.Runtime.CompilerServices;

namespace Clankdown.Game;

/// <content>Guards, falls, steps, trails: effects that are the same for all robots.</content>
public sealed partial class AnimationEvents
{
    static readonly Vector4 LightGuard = new Rgb(0, 170, 255).Color, HeavyGuard = new Rgb(0, 0, 255).Color;

    [ClipEvent] public void BlockEffect1(string part) => ShowGuard(part, LightGuard);
    [ClipEvent] public void BlockEffect2(string part) => ShowGuard(part, HeavyGuard);
    [ClipEvent] public void BlockEffect3(string part) => ShowGuard(part, HeavyGuard);

    /// <summary>Shows on the guarding robot how strong its rival's blow is.</summary>
    [ClipEvent]
    public void ShowGuardVFX()
    {
        const string Guard = nameof(SparkingPartReactant.LeftHand);
        if (Robot.Rival.m_animEvent.m_eVFXNames is >= eVFXNames.m_heavyAttack1 and <= eVFXNames.m_extremeAttack2)
            BlockEffect2(Guard);
        else
            BlockEffect1(Guard);
    }

    [ClipEvent] public void FallEffect1(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect2(string part) => ShowFall(part);
    [ClipEvent] public void FallEffect3(string part) => ShowFall(part);

    [ClipEvent]
    public void GetupRobot(string ignored)
    {
        PlayFamily("Robot_Translation", "translation");
        if (Robot.state == eCharacterState.GetIn)
            PlayFamily("Ground_Impact", "landing" + ByBuild);
    }

    [ClipEvent] public void ForwardDash(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_bronze_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_silver_0(string part) => ShowOn(part);
    [ClipEvent] public void Traileffect_gold_0(string part) => ShowOn(part);

    /// <summary>The flash is turned towards the attacker.</summary>
    void ShowGuard(string part, Vector4 flash, [CallerMemberName] string effect = "")
    {
        bool facesPlayer = Robot.Rival.IsPlayers;
        PlaceOn(part, EffectOf(effect) + (facesPlayer ? "_flip" : ""));
        string shield = InRoster.HasShield ? "_shield" : "", weight = flash == HeavyGuard ? "_heavy" : "";
        PlayFamily("Block", "successful_block" + shield + weight);
        if (flash == HeavyGuard)
            PlayFamily("Ground_Impact", "scrape" + ByBuild);
        Robot.ShowPointEffect(FlashSeconds, flash);
    }

    void ShowFall(string part, [CallerMemberName] string effect = "")
    {
        ShowBelow(part, effect);
        PlayFamily("Ground_Impact", "ground_fall" + ByBuild);
    }
}

/*
 * Floats a number over the robot for the health it loses. CollectHits notes the health at the
 * first blow of a series, and ShowHits turns the whole loss since then into one number a moment
 * later. AnimateDamageValueOnRobot draws that number, and also takes damage that comes ready with
 * its own type. The two steps of a series share _healthBeforeHits, which must be negative again
 * before a new series can begin.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>Floating numbers over the robot.</content>
public sealed partial class RobotHealthSystem
{
    const float CollectSeconds = 0.3f;
    const int TallScreen = 800;
    const float NumberSeconds = 0.7f;
    const float OtherSeconds = 1;
    const float NearerInScenes = 0.7f;

    Camera? _gameCamera;

    /// <summary>Below 0 while no blows are being added up for one number.</summary>
    float _healthBeforeHits = -1;

    /// <summary>
    /// Cut off at 0, so a blow of 30 against 5 health counts as 5, and the -1 marker stays below
    /// each reading.
    /// </summary>
    float HealthLeft => Math.Max(0, EffectiveHealth);

    public void AnimateDamageValueOnRobot(Damage damage)
    {
        if (!Globals.bIsDamageButtonTick || damage.value <= 0 || damage.type is eDamageType.passive_spp_increase or eDamageType.passive_spp_decrease)
            return;
        // Instantiate comes last, so no text is created when the robot or its body point is
        // missing.
        if (m_objAnimController is not { } robot || robot.m_animEvent?.GetTransformForSparkEffect(SparkingPartReactant.MiddleBody) is not { } body || floatingText.Instantiate() is not { } text)
            return;

        bool isScene = robot.IsInSpecialMoveReaction(), isTall = App.Current.Host.Window.Y >= TallScreen;
        float nearness = isScene ? NearerInScenes : 1;
        // In a tall window the number sits 0.7 forward and 0.6 up, in a lower one 1.2 straight up.
        // A special's scene scales this by 0.7, so 1.2 becomes 0.84.
        Vector3 forward = robot.Node.Forward * (isTall ? 0.7f * nearness : 0), up = robot.Node.Up * ((isTall ? 0.6f : 1.2f) * nearness);
        (int size, float seconds) = Style(damage.type);
        text.FollowTarget(body, up + forward, body.World + forward, isScene ? robot.opponentAnimController?.m_camSpCam : _gameCamera, seconds, floatingText.eFloatingWith.Alpha);
        text.Text = damage.value.ToString("0", Globals.ci);
        text.Color = damage.textColor;
        text.SetGradient(damage.gradientTop, damage.gradientBottom);
        text.FontSize = size;
        text.Animate();
    }

    static (int Size, float Seconds) Style(eDamageType type) => type switch
    {
        eDamageType.lp_hp or eDamageType.passive_lp_hp => (50, NumberSeconds),
        eDamageType.special or eDamageType.passive_special => (60, NumberSeconds),
        eDamageType.passive_time_based_increase or eDamageType.passive_time_based_decrease
            or eDamageType.game_modifier_time_based_increase or eDamageType.game_modifier_time_based_decrease => (40, NumberSeconds),
        _ => (50, OtherSeconds),
    };

    /// <summary>Blows in quick succession become one number.</summary>
    void CollectHits()
    {
        // Later blows keep the first mark: from 100 health, losses of 12 and 8 show as 20. Health
        // lost before this first reading is not counted.
        if (_healthBeforeHits < 0)
            _healthBeforeHits = HealthLeft;
        After(CollectSeconds, ShowHits);
    }

    void ShowHits()
    {
        if (_healthBeforeHits > HealthLeft)
            AnimateDamageValueOnRobot(new Damage(_healthBeforeHits - HealthLeft, eDamageType.lp_hp));
        // If ShowHits runs again with no series open, -1 is not above HealthLeft and nothing is
        // shown.
        _healthBeforeHits = -1;
    }
}

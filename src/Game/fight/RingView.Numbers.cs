using System.Numerics;

namespace Clankdown.Game;

/// <content>Floating damage numbers over the robots.</content>
public sealed partial class RingView
{
    const string NumberStyle = "damage";
    const float NumberSeconds = 0.7f, OtherSeconds = 1;
    const float Rise = 0.45f;           // metres
    const float UsualHeight = 1.9f;     // of a robot for which these distances are meant

    static readonly Vector2 BehindHips = new(0.25f, 0.6f);
    static readonly Vector2 InCorner = new(130, 90);            // from the upper corner, below the robot's banner

    /// <summary>Shows a number at the robot's hips, in place of its last one. During a special, only the special's damage is shown, in the corner.</summary>
    public override void ShowNumber(RobotHealthSystem health, Damage damage)
    {
        AnimationController robot = health.Robot;
        bool isSpecials = damage.type == eDamageType.special;
        if (!isSpecials && robot.state.IsOfSpecial())
            return;

        floatingText.End(NumberStyle, isSpecials ? null : robot.Node);
        (int size, float seconds) = Style(damage.type);
        Float(robot, damage.value.ToString("0"), NumberStyle, size, seconds, (damage.gradientTop, damage.gradientBottom), isSpecials ? null : BehindHips)
            ?.IsOver = LeavesNumber(robot);
    }

    /// <summary>Whether the robot has begun a blow since, or leaves the ring: its body is then away from the number.</summary>
    static Func<bool> LeavesNumber(AnimationController robot)
    {
        eCharacterState before = robot.state;
        return () => robot.state.IsGetOut() || robot.state != before && robot.state.IsBlow();
    }

    /// <summary>Shows a number or a word, which rises beside the robot and never reaches its head.</summary>
    /// <param name="from">Metres backwards and up from where the robot stands; null: in its corner of the screen.</param>
    floatingText? Float(AnimationController robot, string writing, string style, int size, float seconds, (Vector4 Top, Vector4 Bottom) colours, Vector2? from)
    {
        if (floatingText.Instantiate() is not { } text)
            return null;

        text.Style = style;
        if (from is { } place)
        {
            Vector3 start = (robot.Node.Up * place.Y - robot.Node.Forward * place.X) * (robot.robotConfiguration.m_objRobotInfo.m_fRobotHeight / UsualHeight);
            text.FollowTarget(robot.Node, start + robot.Node.Up * Rise, robot.Node.World + start, Camera?.Node.Get<Camera>(), seconds, floatingText.eFloatingWith.Alpha);
        }
        else
        {
            Vector2 corner = Screen.Size / 2 - InCorner;
            text.SetParam(robot.IsPlayers ? -corner.X : corner.X, corner.Y, seconds, floatingText.eFloatingWith.Alpha);
        }
        text.Text = writing;
        text.Color = Vector4.One;
        text.SetGradient(colours.Top, colours.Bottom);
        text.FontSize = size;
        text.Animate();
        return text;
    }

    static (int Size, float Seconds) Style(eDamageType type) => type switch
    {
        eDamageType.lp_hp or eDamageType.passive_lp_hp => (50, NumberSeconds),
        eDamageType.special or eDamageType.passive_special => (60, NumberSeconds),
        eDamageType.passive_time_based_increase or eDamageType.passive_time_based_decrease
            or eDamageType.game_modifier_time_based_increase or eDamageType.game_modifier_time_based_decrease => (40, NumberSeconds),
        _ => (50, OtherSeconds),
    };
}

using System.Numerics;

namespace Clankdown.Game;

/// <content>Floating damage numbers over the robots.</content>
public sealed partial class RingView
{
    const string NumberStyle = "damage";
    const float NumberSeconds = 0.7f, OtherSeconds = 1;
    const float Rise = 0.45f;           // metres
    const float UsualHeight = 1.9f;     // of a robot for which these distances are meant

    static readonly Vector2 AtHips = new(0, -0.2f);             // from their middle
    static readonly Vector2 InCorner = new(190, 135);           // from the lower corner of the special's side, above its name

    /// <summary>Shows a number at the robot's hips, in place of its last one. During a special, only the special's damage is shown, above its name.</summary>
    public override void ShowNumber(RobotHealthSystem health, Damage damage)
    {
        if (damage.type == eDamageType.special || !health.Robot.state.IsOfSpecial())
            ShowNumber(health.Robot, damage, damage.type == eDamageType.special);
    }

    void ShowNumber(AnimationController robot, Damage damage, bool isSpecials)
    {
        Node hips = robot.robotConfiguration.Pelvis ?? robot.Node;      // a body that is thrown is not where the robot stands
        floatingText.End(NumberStyle, isSpecials ? null : hips);
        (int size, float seconds) = Style(damage.type);
        floatingText? number = Float(robot, damage.value.ToString("0"), NumberStyle, size, seconds, (damage.gradientTop, damage.gradientBottom),
            isSpecials ? null : AtHips, hips);
        number?.Body = robot.Node.Get<Model>();
        number?.IsOver = () => robot.state.IsGetOut();
    }

    /// <summary>Shows a number or a word, which rises beside the robot and never reaches its head.</summary>
    /// <param name="from">Metres backwards and up from where the robot stands, or from a part of its body; null: in its rival's corner of the screen.</param>
    floatingText? Float(AnimationController robot, string writing, string style, int size, float seconds, (Vector4 Top, Vector4 Bottom) colours, Vector2? from, Node? part = null)
    {
        if (floatingText.Instantiate() is not { } text)
            return null;

        text.Style = style;
        if (from is { } place)
        {
            Vector3 start = (robot.Node.Up * place.Y - robot.Node.Forward * place.X) * (robot.Card.m_fRobotHeight / UsualHeight);
            Node followed = part ?? robot.Node;
            text.FollowTarget(followed, start + robot.Node.Up * Rise, followed.World + start, Camera?.Node.Get<Camera>(), seconds, floatingText.eFloatingWith.Alpha);
        }
        else
        {
            Vector2 corner = Screen.Size / 2 - InCorner;
            text.SetParam(robot.IsPlayers ? corner.X : -corner.X, -corner.Y, seconds, floatingText.eFloatingWith.Alpha);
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

using System.Numerics;

namespace Clankdown.Game;

/// <content>Health as bars, and what it has lost or gained as numbers over the robots.</content>
public sealed partial class RingView
{
    const string NumberStyle = "damage";
    const int TallScreen = 800;
    const float NumberSeconds = 0.7f, OtherSeconds = 1;
    const float NearerInScenes = 0.7f;

    /// <summary>A robot that still lives shows at least this much of its bar.</summary>
    internal const float LeastPixels = 12;

    /// <summary>Health as it is, and as it was before the last blows.</summary>
    (Slider? Now, Slider? Before) _left, _right;

    public override void Show(RobotHealthSystem health) => Set(health, Bars(health).Now);
    public override void ShowAffected(RobotHealthSystem health) => Set(health, Bars(health).Before);

    public override void ShowNumber(RobotHealthSystem health, Damage damage)
    {
        AnimationController robot = health.m_objAnimController;
        (int size, float seconds) = Style(damage.type);
        Float(robot, damage.value.ToString("0", Globals.ci), size, seconds, (damage.gradientTop, damage.gradientBottom));
    }

    /// <summary>Lets a number or a word float over the robot's body, a little towards its rival.</summary>
    /// <param name="above">Metres higher than numbers.</param>
    void Float(AnimationController robot, string writing, int size, float seconds, (Vector4 Top, Vector4 Bottom) colours, string style = NumberStyle, float above = 0)
    {
        if (robot.m_animEvent.GetTransformForSparkEffect(SparkingPartReactant.MiddleBody) is not { } body || floatingText.Instantiate() is not { } text)
            return;

        bool isScene = robot.state.IsSpecialReaction(), isTall = App.Current.Host.Window.Y >= TallScreen;
        float nearness = isScene ? NearerInScenes : 1;
        Vector3 forward = robot.Node.Forward * (isTall ? 0.7f * nearness : 0), up = robot.Node.Up * ((isTall ? 0.6f : 1.2f) * nearness);
        Vector3 higher = robot.Node.Up * above;
        text.FollowTarget(body, up + forward + higher / 2, body.World + forward + higher,
            isScene ? robot.opponentAnimController.MySPCam : Camera?.Node.Get<Camera>(), seconds, floatingText.eFloatingWith.Alpha);
        text.Style = style;
        text.Text = writing;
        text.Color = Vector4.One;
        text.SetGradient(colours.Top, colours.Bottom);
        text.FontSize = size;
        text.Animate();
    }

    (Slider? Now, Slider? Before) Bars(RobotHealthSystem health) => health.m_objAnimController.IsPlayers ? _left : _right;

    (Slider?, Slider?) Bars(string side)
    {
        Node? bars = Hud?.Node.Search(side);
        return (bars?.Search("HealthBar")?.Get<Slider>(), bars?.Search("TmpHealthBar")?.Get<Slider>());
    }

    static void Set(RobotHealthSystem health, Slider? bar)
    {
        if (bar?.Bar is not { } filled)
            return;

        float value = health.GetHealthProgress();
        bar.Value = value == 0 ? 0 : Math.Max(value, LeastPixels / filled.Size.X);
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

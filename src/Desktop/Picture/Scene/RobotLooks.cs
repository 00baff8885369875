using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>Decides how the fight changes a robot's look: dents, lamps, shields.</summary>
static class RobotLooks
{
    const float OtherPaint = 3.4f;      // radians of hue: red and orange become blue, blue becomes orange, and nothing green like the floor under an open rival
    const float LampsTurn = 6, Glows = 0.7f, GlowsFor = 0.8f;       // speed of a change; additional brightness, and seconds, of a pulse

    static readonly (string Mode, Vector4 Shell)[] Modes =
    [
        (RobotPaint.Shield, new(0.15f, 0.65f, 1.6f, 1)),
        (RobotPaint.Synergy, new(0.75f, 0.55f, 1.5f, 0.16f)),
    ];

    /// <param name="isTwin">Whether the player's team has the same robot.</param>
    public static Looks Of(Model model, Looks before, float seconds, bool isTwin) => new(
        Damage(model.Node, before.Damage),
        float.Lerp(before.Lamps, Lamps(model.Node), MathF.Min(1, LampsTurn * seconds)),
        Vector4.Lerp(before.Shell, Shell(model), MathF.Min(1, LampsTurn * seconds)),
        ((int?)model.Node.Get<AnimationController>()?.Card.RobotRank ?? 0) / (float)GameCalculation.MaxPromotionsAvailable,
        isTwin ? OtherPaint : 0,
        model.Materials.Exists(material => material.Pictures.GetValueOrDefault("_MainTex") == RobotPaint.Blank));

    static float Damage(Node robot, float before) =>
        robot.Get<AnimationController>()?.m_objHealthSystem is { MaxHealth: > 0 } health ? 1 - health.GetHealthProgress() : before;

    /// <summary>The brightness of a robot's lamps.</summary>
    static float Lamps(Node robot) => robot.Get<Lamps>() switch
    {
        { State: Light_State.Light_Off } => 0.03f,
        { State: Light_State.Light_Glow } lamps => 1 + Glows * (0.5f - 0.5f * MathF.Cos(lamps.Age / GlowsFor * MathF.Tau)),
        _ => 1,
    };

    static Vector4 Shell(Model model)
    {
        foreach (var (mode, shell) in Modes)
            if (model.Materials.Exists(material => material.Keywords.Contains(mode)))
                return shell;
        return default;
    }
}

namespace Clankdown.Tools;

/// <summary>Estimates the odds and the length of a fight from the strength of both teams.</summary>
sealed class Estimate
{
    const float DamageASecond = 0.41f;       // of a practised player, as a share of the robot's power
    const float Menus = 30;                  // seconds before and after a fight
    const float Luck = 0.18f;                // the standard deviation of a fight's result

    /// <summary>How much better a practised player fights than the rivals of each works, if both teams are equally strong.</summary>
    static readonly float[] PlayersLead = [2.6f, 2.5f, 2.15f, 1.58f, 1.4f, 1.24f, 1.15f, 1.12f, 1f];

    public Estimate(List<PlayerRobotCardInfo> team, List<RobotCardInfo> rivals, int tier, float skill)
    {
        float health = team.Sum(robot => robot.CurrentAPS.Armor), power = team.Average(robot => robot.CurrentAPS.Power);
        float rivalHealth = rivals.Sum(robot => robot.CurrentAPS.Armor), rivalPower = rivals.Average(robot => robot.CurrentAPS.Power);
        float advantage = MathF.Sqrt(health * power / (rivalHealth * rivalPower)) * skill * PlayersLead[tier];
        Chance = Below(MathF.Log(advantage) / Luck);
        Seconds = Menus + rivalHealth / (power * skill * DamageASecond);
    }

    public float Chance { get; }
    public float Seconds { get; }

    /// <summary>The share of a normal distribution below a value, approximated by a logistic curve.</summary>
    static float Below(float value) => 1 / (1 + MathF.Exp(-1.702f * value));
}

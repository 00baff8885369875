/*
 * Keeps the battery bar in step with the robot's energy, and lays a second, animated bar over the
 * levels that a fight will use up.
 */
namespace Clankdown.Game;

/// <content>An owned robot's battery, which is updated while the card is visible.</content>
public sealed partial class RobotCardHandler
{
    const float LevelWidth = 11, FirstLevel = -50;

    public void SetEnergyLevel()
    {
        if (m_PlayerRobotCardInfo != null)
            m_EnergyBar?.Value = m_PlayerRobotCardInfo.Energy.LevelFilled;
    }

    /// <summary>Shows on the battery how much a fight costs.</summary>
    public void AnimateEnergyBar(int EnergyCost)
    {
        if (m_EnergyBar == null || m_EnergyBarAnim == null)
            return;

        Node cost = m_EnergyBarAnim.Node;
        cost.On = true;
        m_EnergyBarAnim.Value = 1;
        if (cost.Part<Sprite>("filled_bar") is { } bar)
            bar.Size = bar.Size with { X = EnergyCost * LevelWidth };

        // Level n is centred at -50 + 11n. With 7 levels filled and a cost of 3, 4 are left; the
        // bar is 33 wide and centred at 11 - 50 + 44 = 5, over levels 4 to 6.
        float left = m_EnergyBar.Value * RobotBattery.m_maxBatteryLevel - EnergyCost;
        cost.Position = cost.Position with { X = (EnergyCost - 1) * LevelWidth / 2 + FirstLevel + left * LevelWidth };
        cost.Get<TweenScale>()?.Replay();
        cost.Get<TweenAlpha>()?.Replay();
    }

    void EnergyChanged(eRobotCardName robot, int newLevel)
    {
        // Changes to other robots' batteries are ignored.
        if (robot == RobotName)
            SetEnergyLevel();
    }
}

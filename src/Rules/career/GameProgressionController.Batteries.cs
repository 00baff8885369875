namespace Clankdown.Rules;

/// <content>The robots' batteries: time and energy units fill them, fights drain them.</content>
public sealed partial class GameProgressionController
{
    public void ChargeBatteries()
    {
        foreach (PlayerRobotCardInfo robot in Garage.Instance.Robots.Values)
            robot.Energy.UpdateBatteryLevel();
    }

    /// <summary>An energy unit fills a battery at once.</summary>
    public static void Recharge(PlayerRobotCardInfo robot)
    {
        Wallet purse = PlayerGameData.Instance.m_Wallet;
        int before = robot.Energy.Level;
        using (Prefs.Together())
        {
            robot.Energy.FillFullBattery();
            purse.DecreaseEnergyUnitsByValue(1, eProcessType.SPENDED);
        }
        Analytics.Send("Recharge_Robot", $"{robot.m_eRobotName};{purse.EnergyUnits};{RobotBattery.m_maxBatteryLevel - before}");
    }
}

namespace Clankdown.Rules;

/// <summary>The price of a fight, paid when it begins.</summary>
public static class Entry
{
    const int BatteryFullNotification = 54321;
    const string BatteryFullPayload = "battery,0,0,0,0";

    /// <summary>Every robot of the team has to pay.</summary>
    public static bool CanPay(ChosenFight fight) => Team(fight).TrueForAll(robot => robot.Energy.Level >= fight.Batteries);

    /// <summary>Drains the team's batteries. The tasks of the works where the player stands become the active ones.</summary>
    public static void Begin(ChosenFight fight)
    {
        using IDisposable one = Prefs.Together();
        QuestSystem.Instance.TurnTo(Career.Playing.Works);
        fight.Enter();
        if (fight.Batteries > 0)
            Drain(Team(fight), fight.Batteries);
    }

    /// <summary>Drains each battery of the team, and notifies the player when the emptiest one is full again.</summary>
    public static void Drain(List<PlayerRobotCardInfo> team, int cost)
    {
        using IDisposable one = Prefs.Together();
        foreach (PlayerRobotCardInfo robot in team)
            robot.Energy.ConsumeBatteryLevelByValue(cost);

        QNPushNotification.CancelLocalNotification(BatteryFullNotification);
        if (team.MinBy(robot => robot.Energy.Level) is { } emptiest)
        {
            string text = Texts.Of("local_notification_energy_full");
            QNPushNotification.ScheduleLocalNotification(new() { pnid = BatteryFullNotification, message = text, pushData = BatteryFullPayload },
                emptiest.Energy.GiveFullBatteryWaitSecs() * 1000L);
        }
    }

    /// <summary>Borrowed robots have no batteries.</summary>
    static List<PlayerRobotCardInfo> Team(ChosenFight fight) => [.. fight.Players.OfType<PlayerRobotCardInfo>()];
}

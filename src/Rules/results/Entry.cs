namespace Clankdown.Rules;

/// <summary>The price of a fight, paid when it begins.</summary>
public static class Entry
{
    /// <summary>The minimum battery for a challenge, whatever the fight costs.</summary>
    public const int LeastForChallenge = 2;

    const int BatteryFullNotification = 54321;
    const string BatteryFullPayload = "battery,0,0,0,0";

    /// <summary>Every robot of the team has to pay.</summary>
    public static bool CanPay(int batteries) => Garage.Instance.Team.TrueForAll(robot => robot.Energy.Level >= batteries);

    /// <summary>Whether the team can pay for the next fight of the career.</summary>
    public static bool CanPayLadder => CanPay(Career.Playing.LadderInfo.m_iEnergyCost);

    /// <summary>Drains the team's batteries, except for an exhibition. In the career, the tasks of the fight's tier become the active ones.</summary>
    public static void Begin(ChosenFight fight)
    {
        using IDisposable one = Prefs.Together();
        switch (fight)
        {
            case CareerFight career:
                QuestSystem.Instance.TurnTo(career.Place.Works);
                if (career.IsNewest)
                    Handicap.Tries++;
                EqualChances.Pay(fight);
                Drain(career.Place.LadderInfo.m_iEnergyCost);
                break;
            case ChallengeFight challenge:
                Drain(challenge.Info.m_BatteryRequired);
                break;
        }
    }

    /// <summary>Drains each battery of the team, and notifies the player when the emptiest one is full again.</summary>
    public static void Drain(int cost)
    {
        using IDisposable one = Prefs.Together();
        foreach (PlayerRobotCardInfo robot in Garage.Instance.Team)
            robot.Energy.ConsumeBatteryLevelByValue(cost, showAnimation: false);

        QNPushNotification.CancelLocalNotification(BatteryFullNotification);
        if (GameVariables.IsOn("energy_full_push") && Garage.Instance.Team.MinBy(robot => robot.Energy.Level) is { } emptiest)
        {
            string text = Texts.Of("local_notification_energy_full");
            QNPushNotification.ScheduleLocalNotification(new() { pnid = BatteryFullNotification, message = text, pushData = BatteryFullPayload },
                emptiest.Energy.GiveFullBatteryWaitSecs() * 1000L);
        }
    }
}

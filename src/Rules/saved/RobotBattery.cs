namespace Clankdown.Rules;

/// <summary>The energy system: a robot's stamina is a battery of ten levels. Fights drain it, real time refills it.</summary>
public sealed class RobotBattery(eRobotCardName robotName)
{
    /// <summary>Cards show a cell for each: another number also changes their energy_bar in content/screens/parts, and LevelWidth in RobotCardHandler.</summary>
    public const int m_maxBatteryLevel = 10;

    public eRobotCardName m_RobotName = robotName;

    /// <summary>Raised with a robot and its new level, after each spent or refilled level.</summary>
    public static readonly Signal<eRobotCardName, int> EnergyChanged = new();

    public int Level { get; internal set; } = m_maxBatteryLevel;
    public float LevelFilled => Level / (float)m_maxBatteryLevel;

    /// <summary>When the present level began to refill, in ticks.</summary>
    public long LastFillingTick { get; private set; }

    /// <summary>Seconds to refill one level. The player's support cards make it less, and overclocked ones again.</summary>
    public int BatteryLevelFillingTime
    {
        get
        {
            float seconds = Balance.BatteryLevel;
            foreach (StructSupportCard card in SupportCardInfo.OwnedFor(m_RobotName, eSupportCardType.Battery_Regeneration))
                seconds *= 1 - card.m_fPercentage;
            return (int)(seconds * (1 - SupportCardInfo.BoostFor(m_RobotName, eSupportCardType.Battery_Regeneration)));
        }
    }

    string Key => m_RobotName + "_Energy";

    /// <summary>Adds the levels that have refilled since the last call; true if there were any.</summary>
    public bool UpdateBatteryLevel()
    {
        if (Level >= m_maxBatteryLevel)
            return false;

        long now = Now();
        if (now < LastFillingTick)        // the machine's clock was set back
        {
            LastFillingTick = now;
            SaveToPrefs();
        }

        int fillingTime = Math.Max(1, BatteryLevelFillingTime);
        long elapsed = Elapsed;
        if (elapsed <= fillingTime)
            return false;

        while (elapsed > fillingTime)
        {
            SetBatteryLevel(Level + 1);
            EnergyChanged.Send(m_RobotName, Level);
            if (Level >= m_maxBatteryLevel)
                return true;
            elapsed -= fillingTime;
        }

        LastFillingTick = now - elapsed * TimeSpan.TicksPerSecond;
        SaveToPrefs();
        return true;
    }

    /// <summary>Takes the levels if there are enough; callers check first.</summary>
    public void ConsumeBatteryLevelByValue(int levels)
    {
        if (Level >= m_maxBatteryLevel)
            LastFillingTick = Now();

        if (Level >= levels)
            Level -= levels;
        SaveToPrefs();
        EnergyChanged.Send(m_RobotName, Level);
    }

    public void FillFullBattery() => SetBatteryLevel(m_maxBatteryLevel);

    /// <summary>Fills it with one of the player's energy units.</summary>
    public void Recharge()
    {
        FillFullBattery();
        Saved.Wallet.DecreaseEnergyUnitsByValue(1);
    }

    public void SetBatteryLevel(int level)
    {
        Level = Math.Clamp(level, 0, m_maxBatteryLevel);
        SaveToPrefs();
    }

    /// <summary>Seconds to the next level.</summary>
    public int m_waitSec => WaitFor(levels: 1);
    public int GiveFullBatteryWaitSecs() => WaitFor(m_maxBatteryLevel - Level);

    /// <summary>Time to the next level, "05:03".</summary>
    public string WaitTime => Level >= m_maxBatteryLevel ? "" : Strings.MinutesAndSeconds(m_waitSec);

    long Elapsed => (Now() - LastFillingTick) / TimeSpan.TicksPerSecond;

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        Level = saved.Int("level", Level, 0, m_maxBatteryLevel);
        LastFillingTick = saved.Long("since", LastFillingTick);
    }

    int WaitFor(int levels) => Level >= m_maxBatteryLevel ? 0 : (int)Math.Max(0, levels * BatteryLevelFillingTime - Elapsed);

    /// <summary>UTC, so that neither summer time nor a journey refills a battery.</summary>
    static long Now() => Clock.Wall.GetUtcNow().Ticks;
}

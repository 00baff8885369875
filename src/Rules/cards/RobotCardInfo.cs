namespace Clankdown.Rules;

/// <summary>A robot's card: what its file says, and its current values. Every robot in a fight or on a card is one.</summary>
public class RobotCardInfo
{
    public string m_strRobotName = "";
    public string m_strDisplayName = "";
    public int m_iMaxLevel;     // the level cap

    /// <summary>Armour and power at its level and rank. Support cards that the player has received are included.</summary>
    public APS m_objAPS = new();

    public SpecialPower m_objSpecialPower;
    public eRobotCardName m_eRobotName = eRobotCardName.none;
    public float m_fInnerRadious;
    public float m_fOuterRadious;
    public float m_fRobotHeight;
    public bool bPassiveSkillIconVisible;

    /// <summary>What equal chances add to the robot, in a fight for which the player has bought them.</summary>
    public APS equalizeAps = new();

    public RobotCardInfo() => m_objSpecialPower = new SpecialPower("");

    public RobotCardInfo(string name, bool loadDataFromFile)
    {
        m_strRobotName = name;
        m_objSpecialPower = new SpecialPower(name);
        if (loadDataFromFile)
            ReadRobotCardData(name);
    }

    public string RobotDisplayName => Texts.Of(m_strDisplayName);
    public eRobotSoundType RobotSoundType { get; set; } = eRobotSoundType.None;
    public RobotHitReachType HitReach { get; set; }
    public eRobotBehavior RobotBehavior { get; set; }
    public int CurrentLevel { get; set; }
    public eRobotCardTypes RobotCardType { get; set; }

    /// <summary>Whether it fights against the player.</summary>
    public bool IsRivals { get; set; }

    /// <summary>The support cards of a rival, including empty places. What they add is in its strength already.</summary>
    public eOpponentSupportCard[] RivalsSupport { get; set; } = [];

    /// <summary>Armour and power at level 1; for a rival, those of its fight.</summary>
    public APS BaseAPS { get; set; } = new();

    /// <summary>At the highest level and rank.</summary>
    public APS MaxAPs => GameCalculation.Instance.Grown(BaseAPS.Armor, BaseAPS.Power, RobotCardType, m_iMaxLevel, (eRobotRanks)GameCalculation.MaxPromotionsAvailable);

    /// <summary>Normal to Elite5; anything else is ignored.</summary>
    public eRobotRanks RobotRank { get; set => field = value is >= eRobotRanks.Normal and <= eRobotRanks.Elite5 ? value : field; }

    /// <summary>The robot's own armour and power, with the help of overclocked support cards. What a fight adds: <see cref="ChosenFight.StrengthOf"/>.</summary>
    public APS CurrentAPS => IsRivals ? BaseAPS : Overclocked(m_objAPS);

    /// <summary>What overclocked support cards make of the robot's armour and power.</summary>
    public APS Overclocked(APS own) => new(own.Armor * Boost(eSupportCardType.Health), own.Power * Boost(eSupportCardType.Damage));

    public bool isMaxLevelReach() => CurrentLevel >= m_iMaxLevel;

    /// <summary>Sets the strength of a robot from a level and a rank.</summary>
    public void SetInitialAPS(APS? initial_aps)
    {
        if (initial_aps == null)
            return;

        BaseAPS.UpdateHealthAndDamage(initial_aps.Armor, initial_aps.Power);
        m_objAPS.UpdateHealthAndDamage(initial_aps.Armor, initial_aps.Power);
    }

    /// <summary>Unlocks the highest special for the level; what is unlocked stays so.</summary>
    public void UpdateSpecialPowerLevel()
    {
        for (eSpecialPowerType special = eSpecialPowerType.SP_3; special > m_objSpecialPower.MaxSPUnlockLevel; special--)
            if (CurrentLevel >= GameCalculation.Instance.GetUnlockLevel(special, RobotCardType))
                m_objSpecialPower.MaxSPUnlockLevel = special;
    }

    public void UpdateRobotHealth(float value) => m_objAPS.Armor += value;
    public void UpdateRobotDamage(float value) => m_objAPS.Power += value;
    public void UpdateRobotHealthByPercentage(float factor) => m_objAPS.Armor *= factor;
    public void UpdateRobotDamageByPercentage(float factor) => m_objAPS.Power *= factor;

    /// <summary>Reads the robot's file: a key and its values on each line.</summary>
    public void ReadRobotCardData(string RobotName)
    {
        foreach (TableRow row in GameTable.Open($"robot_info/robotinfo_{RobotName}.txt").Rows(untilEnd: true))
            ReadLine(row);
        AddMissingSpecials();
    }

    /// <summary>Every robot has all three, at their first level to begin with.</summary>
    protected void AddMissingSpecials()
    {
        for (int i = m_objSpecialPower.SpecialPowerInfoList.Count; i < (int)eSpecialPowerType.Max_COUNT; i++)
            m_objSpecialPower.AddData((eSpecialPowerType)i, 1, Texts.Of($"{m_strRobotName}_sp{i + 1}_title"));
    }

    float Boost(eSupportCardType type) => 1 + SupportCardInfo.Instance.GetBoostPercentageForRobot(m_eRobotName, type);

    void ReadLine(TableRow row)
    {
        switch (row[0])
        {
            case "RobotName" when row.Enum(1, row[0], out eRobotCardName robot):
                m_eRobotName = robot;
                m_strRobotName = robot.ToString();
                break;
            case "DisplayName":
                m_strDisplayName = m_strRobotName + "_name";
                break;
            case "Rank" when row.Enum(1, row[0], out eRobotRanks rank):
                RobotRank = rank;
                break;
            case "Level" when row.Int(1, row[0], out int level):
                CurrentLevel = level;
                break;
            case "MaxLevel" when row.Int(1, row[0], out int maxLevel):
                m_iMaxLevel = maxLevel;
                break;
            case "Hit-Reach" when row.Enum(1, row[0], out RobotHitReachType reach):
                HitReach = reach;
                break;
            case "Behavior" when row.Enum(1, row[0], out eRobotBehavior behavior):
                RobotBehavior = behavior;
                break;
            case "CardType" when row.Enum(1, row[0], out eRobotCardTypes type):
                RobotCardType = type;
                break;
            case "RobotType" when row.Enum(1, row[0], out eRobotSoundType sound):
                RobotSoundType = sound;
                break;
            case "Capsule" when row.Float(1, "inner radius", out float inner)
                & row.Float(2, "height", out float height) & row.Float(3, "outer radius", out float outer):
                m_fInnerRadious = inner;
                m_fRobotHeight = height;
                m_fOuterRadious = outer;
                break;
            case "Base" when ReadAmount(row, 1, "armour", out float armor) & ReadAmount(row, 2, "power", out float power):
                BaseAPS = new APS(armor, power);
                m_objAPS = new APS(armor, power);
                m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_1;
                break;
            case "PassiveSkillIcon":
                bPassiveSkillIconVisible = row[1] == "Yes";
                break;
        }
    }

    /// <summary>An empty field is 0.</summary>
    static bool ReadAmount(TableRow row, int field, string name, out float value)
    {
        value = 0;
        return row[field].Length == 0 || row.Float(field, name, out value);
    }
}

/// <summary>A robot's grade.</summary>
public enum eRobotCardTypes
{
    none = -1,
    bronze,
    silver,
    gold,
    any,
    MaxType,
}

/// <summary>How often a robot was promoted.</summary>
public enum eRobotRanks
{
    Normal,
    Elite1,
    Elite2,
    Elite3,
    Elite4,
    Elite5,
    MaxRank,
}

public enum RobotHitReachType
{
    Short,
    Medium,
    Long,
}

/// <summary>The AI's style with a robot, for other people's scripts: the game's own rivals all fight as their works does.</summary>
public enum eRobotBehavior
{
    Agg,
    Def,
    AggDef,
    DefAgg,
}

/// <summary>What a robot sounds like.</summary>
public enum eRobotSoundType
{
    None = -1,
    Sleek,
    Grungy,
    Sci_Fi,
    Elemental,
    Tanky_Hydraulic,
}

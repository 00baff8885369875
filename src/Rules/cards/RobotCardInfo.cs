namespace Clankdown.Rules;

/// <summary>A robot's card: its current values, and what roster.csv says of it. Every robot in a fight or on a card is one.</summary>
public class RobotCardInfo
{
    public eRobotCardName m_eRobotName;

    public SpecialPower m_objSpecialPower;

    /// <summary>A robot of level 1, as roster.csv has it.</summary>
    public RobotCardInfo(eRobotCardName robot)
    {
        m_eRobotName = robot;
        m_objSpecialPower = new SpecialPower(robot);
        Info = robot.Info;
        BaseAPS = new APS(Info.health, Info.damage);
    }

    /// <summary>Its name in files, pictures and texts.</summary>
    public string m_strRobotName => m_eRobotName.ToString();

    /// <summary>Its row in roster.csv: what stays the same at all levels and ranks.</summary>
    public StructRobotBasicInfo Info { get; set; }

    public eRobotCardTypes RobotCardType => Info.cardType;

    /// <summary>The highest level that it can reach.</summary>
    public int m_iMaxLevel => Info.MaxLevel;

    public string RobotDisplayName => Texts.Of($"{m_strRobotName}_name");
    public int CurrentLevel { get; set; } = 1;

    /// <summary>Normal to Elite5; anything else is ignored.</summary>
    public eRobotRanks RobotRank { get; set => field = value is >= eRobotRanks.Normal and <= eRobotRanks.Elite5 ? value : field; }

    /// <summary>The armour and power that it was made with: those of level 1, unless its fight has others.</summary>
    public APS BaseAPS { get; set; }

    /// <summary>Armour and power now, as its card shows them. <see cref="ChosenFight.StrengthOf"/> adds what holds for one fight.</summary>
    public virtual APS CurrentAPS => BaseAPS;

    /// <summary>How often its support card of a kind counts: not at all without one, twice if it is overclocked.</summary>
    public virtual int SupportOf(eSupportCardType kind) => 0;

    /// <summary>Whether any support card of its own helps it.</summary>
    public bool HasSupport => MostSupport > 0;

    /// <summary>Whether any of these cards is overclocked.</summary>
    public bool IsOverclocked => MostSupport > 1;

    int MostSupport => new[] { eSupportCardType.Health, eSupportCardType.Damage, eSupportCardType.Battery_Regeneration }.Max(SupportOf);

    public bool isMaxLevelReach() => CurrentLevel >= m_iMaxLevel;

    /// <summary>Unlocks the highest special for the level; what is unlocked stays so.</summary>
    public void UpdateSpecialPowerLevel()
    {
        for (eSpecialPowerType special = eSpecialPowerType.SP_3; special > m_objSpecialPower.MaxSPUnlockLevel; special--)
            if (CurrentLevel >= GameCalculation.Instance.GetUnlockLevel(special, RobotCardType))
                m_objSpecialPower.MaxSPUnlockLevel = special;
    }
}

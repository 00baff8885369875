namespace Clankdown.Tools;

/// <summary>A robot as its player makes it.</summary>
sealed class Trainee(StructRobotBasicInfo info)
{
    readonly List<RobotCardInfo.SPMoveUpgradeCost> _costs = new RobotCardInfo(info.robotName.ToString(), loadDataFromFile: true).m_SPMoveUpgradeCost;

    float _xp;

    public eRobotCardName Name => info.robotName;
    public eRobotCardTypes Grade => info.cardType;
    public int Level { get; private set; } = 1;
    public eRobotRanks Rank { get; set; }

    /// <summary>Damage levels of the three specials.</summary>
    public int[] Specials { get; } = [1, 1, 1];

    public APS Strength => GameCalculation.Instance.GetAPS(Name, Level, Rank);

    /// <summary>Of a special's next level, in digi points; null: it is closed or complete.</summary>
    public int? PriceOf(int special)
    {
        int level = Specials[special];
        bool isOpen = Level >= GameCalculation.Instance.GetUnlockLevel((eSpecialPowerType)special, Grade);
        return isOpen && level < SpecialPowerData.MaxDamageLevel ? _costs[special].m_iDigiPoint[level] : null;
    }

    public void Learn(float xp)
    {
        _xp += xp;
        while (Level < info.MaxLevel && GameCalculation.Instance.GetXpRequiredForLevelUp(Level + 1) is var needed && _xp >= needed)
        {
            _xp -= needed;
            Level++;
        }
    }
}

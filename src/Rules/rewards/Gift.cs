namespace Clankdown.Rules;

/// <summary>What the player receives: cards, points or energy. Everything that the player ever gets goes through here.</summary>
public readonly record struct Gift(eRewardTypes Kind, eRobotCardName Robot = eRobotCardName.none,
    eSupportCardID SupportCard = eSupportCardID.None, eBuffs Buff = eBuffs.NONE, int Amount = 1)
{
    /// <summary>A card of a robot that the player has, which can be promoted with it.</summary>
    public bool IsSpare => Kind == eRewardTypes.RobotCard && Robot.Card is { RobotRank: < eRobotRanks.Elite5 };

    /// <summary>The first card of a robot.</summary>
    public bool IsNewRobot => Kind == eRewardTypes.RobotCard && Robot.Card == null;

    /// <summary>What players read: "Suds", "Full Charge" or an amount.</summary>
    public string Name => Kind switch
    {
        eRewardTypes.RobotCard => Robot.Name,
        eRewardTypes.Buff => Texts.Of($"{Buff}_title"),
        eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint => Currency.Of(Kind, Amount),
        _ => Texts.Of($"{Kind}_text".ToLowerInvariant()),
    };

    /// <summary>Which card it is; for points and energy, their kind.</summary>
    public Enum Thing => Kind switch
    {
        eRewardTypes.RobotCard => Robot,
        eRewardTypes.SupportCard => SupportCard,
        eRewardTypes.Buff => Buff,
        _ => Kind,
    };

    /// <summary>As tables name it.</summary>
    /// <param name="card">Its name; points and energy have none.</param>
    public static Gift Read(eRewardTypes kind, string card, int amount) => kind switch
    {
        eRewardTypes.RobotCard => new(kind, Robot: Strings.FindMember<eRobotCardName>(card) ?? eRobotCardName.none, Amount: amount),
        eRewardTypes.SupportCard => new(kind, SupportCard: Strings.FindMember<eSupportCardID>(card) ?? eSupportCardID.None, Amount: amount),
        eRewardTypes.Buff => new(kind, Buff: Strings.FindMember<eBuffs>(card) ?? eBuffs.NONE, Amount: amount),
        _ => new(kind, Amount: amount),
    };

    /// <summary>The same, as the shop calls its kind.</summary>
    public static Gift Read(eProductCategory category, string card, int amount) => Read(category switch
    {
        eProductCategory.GOLD_POINTS or eProductCategory.FREE_GOLD => eRewardTypes.GoldPoint,
        eProductCategory.DIGI_POINTS => eRewardTypes.DigiPoint,
        eProductCategory.ENERGY or eProductCategory.FREE_ENERGY => eRewardTypes.EnergyCard,
        eProductCategory.ROBOT_CARD => eRewardTypes.RobotCard,
        eProductCategory.SUPPORT_CARD => eRewardTypes.SupportCard,
        eProductCategory.BUFF => eRewardTypes.Buff,
        _ => eRewardTypes.None,
    }, card, amount);

    /// <summary>Reads what a row gives, mostly from its columns "type" and "value": the name of a card, or how much. False if there is a mistake.</summary>
    public static bool Read(Row row, out Gift gift, string typeColumn = "type", string valueColumn = "value")
    {
        gift = default;
        int amount = 1;
        if (!row.Enum(typeColumn, out eRewardTypes kind))
            return false;
        if (kind is not (eRewardTypes.RobotCard or eRewardTypes.SupportCard or eRewardTypes.Buff) && !row.Int(valueColumn, out amount))
            return false;

        gift = Read(kind, row[valueColumn], amount);
        return gift.Thing is not (eRobotCardName.none or eSupportCardID.None or eBuffs.NONE) || row.Wrong(valueColumn, row[valueColumn], $"is no {kind}");
    }

    /// <summary>Gives it to the player. False if it is nothing.</summary>
    public bool Give(eProcessType process)
    {
        switch (Kind)
        {
            case eRewardTypes.RobotCard when Robot != eRobotCardName.none:
                Saved.Game.IncreaseRobotCardByValue(Robot, Amount);
                return true;
            case eRewardTypes.SupportCard when SupportCard != eSupportCardID.None:
                Saved.Game.IncreaseSupportCardByValue(SupportCard, Amount);
                return true;
            case eRewardTypes.Buff when Buff != eBuffs.NONE:
                Saved.Game.IncreaseBuffCardByValue(Buff, Amount);
                return true;
            case eRewardTypes.EnergyCard:
                Saved.Wallet.IncreaseEnergyUnitsByValue(Amount, process);
                return true;
            case eRewardTypes.DigiPoint:
                Saved.Wallet.IncreaseCoinsByValue(Amount, ePurchaseType.DIGI_POINTS, process);
                return true;
            case eRewardTypes.GoldPoint:
                Saved.Wallet.IncreaseCoinsByValue(Amount, ePurchaseType.GOLD_POINTS, process);
                return true;
            default:
                return false;
        }
    }
}

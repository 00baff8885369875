namespace Clankdown.Tests;

/// <summary>A test fixture, the least that a game needs to start: five robots, two tiers, round figures.</summary>
static class SmallTables
{
    public static IEnumerable<(string Path, string Text)> All =>
    [
        ("../aliases.txt", ""),
        ("../tables/balance.csv", Balance),
        ("../tables/specials.csv", Specials),
        ("../tables/special_unlocks.csv", SpecialUnlocks),
        ("../tables/quests.csv", "tier\n"),
        ("../tables/fight_rewards.csv", Rewards),
        ("../tables/roster.csv", Robots),
        ("../tables/tiers.csv", "tier,xp_1,xp_2_from,xp_2,xp_3_from,xp_3,xp_4_from,xp_4,equalize_1,equalize_2,equalize_3\n" + Rows(tier => $"{tier},1,5,0.5,10,0.25,20,0.1,5,10,15")),
        ("../tables/ladders.csv", Ladders),
        ("../tables/fights.csv", Fights),
        ("../tables/bundles.csv", "pack,type,value\nCUSTOM_PACK_1,RobotCard,ronin\nCUSTOM_PACK_1,Buff,LETHAL_STRIKE\n"),
        ("../tables/skills.csv", Skills),
        ("../tables/support_cards.csv", SupportCards),
        ("../tables/buffs.csv", "buff,fraction,seconds,colour\nLETHAL_STRIKE,0.5,0,#FF8000\n"),
        ("../tables/prices.csv", Prices),
    ];

    public const string Robots = """
        id,grade,family,reach,health,power,max_level,height_m,capsule_inner,capsule_outer,style,node_height,fall_height,unsold
        kawaii,bronze,Grungy,Medium,1000,50,20,2,0.3,0.45,brawler,,,
        hazmat,bronze,Grungy,Medium,1000,50,20,2,0.3,0.45,brawler,,,
        bubbles,bronze,Grungy,Medium,1000,50,20,2,0.3,0.45,brawler,,,
        ghostface,bronze,Grungy,Medium,1000,50,20,2,0.3,0.45,brawler,,,
        ronin,gold,Grungy,Medium,1000,50,30,2,0.3,0.45,brawler,,,
        """;

    public const string Balance = """
        name,value
        LP1,0.5
        LP2,0.75
        LP3,1.5
        LP4,2
        HP1,1.25
        HP2,1.75
        HP3,3
        GuardedDamage,0.2
        Distance,0.62
        MeterHitGiven,7
        MeterHitTaken,6
        MeterSpecialTaken,10
        MeterBench,300
        PerfectSpecial,1.5
        BenchRepair,4
        BenchRepairHealth,2500
        BatteryLevel,600.9
        LevelXp,100
        MostXp,5000
        LevelGrowth,0.1
        SlowGrowthLevel,20
        SlowGrowth,0.8
        Promotion_bronze,2
        Promotion_silver,2
        Promotion_gold,2
        OldWorksCoins,0.2
        LostFightCoins,0.3
        LostFightXp,0.4
        LostChallengeCoins,100
        GoldPoint,40
        UpgradeDiscount,10
        HelpAfter,3
        HelpAgainAfter,5
        HandicapWin,5
        HandicapDefeat,20
        HandicapToughest,20
        HandicapWeakest,90
        OwnedLessLikely_1,10
        OwnedLessLikely_2,20
        OwnedLessLikely_3,30
        OwnedLessLikely_4,50
        ReminderPoints_1,100
        ReminderPoints_2,200
        ReminderPoints_3,300
        ExhibitionLevel,0.7
        ExhibitionCoins_1,500
        ExhibitionCoins_2,1000
        ExhibitionCoins_3,1500
        ExhibitionCoins_4,2000
        ExhibitionWorksGrowth,0
        ExhibitionPrice,5
        ExhibitionPriceGrowth,0.2
        ExhibitionReels,3
        ExhibitionRepeat,12
        GuestOfferChance,50
        GuestOfferPause,2
        UsedCard,0.1
        SynergyDiscount,10
        DealHours,2
        DealPause,4
        MostReelEnergy,5
        MostReelDigi,2000
        MostReelGold,10
        HasDailyRewards,0
        """;

    public const string Prices = """
        category,item,quantity,gold,digi,on_sale,discount_gold,discount_digi
        ROBOT_CARD,ronin,1,520,0,No,0,0
        SUPPORT_CARD,kawaii_HealthCard,1,30,0,No,0,0
        GOLD_POINTS,gold_pack_1,500,0,0,No,0,0
        ENERGY,energy_pack_1,3,9,0,No,0,0
        BUFF,LETHAL_STRIKE,1,4,0,No,0,0
        FREE_GOLD,free_coin_you_tube,5,0,0,No,0,0
        """;

    const string Specials = """
        special,level,damage,bronze,silver,gold
        1,1,0.5,0,0,0
        1,2,0.6,80,160,240
        1,10,1.4,800,1600,2400
        2,1,1,0,0,0
        2,2,1.1,80,160,240
        3,1,2,0,0,0
        """;

    static string SpecialUnlocks => "special,grade,level,gold,digi\n" + UntilOpen(2, "bronze", 6) + UntilOpen(2, "gold", 4) + UntilOpen(3, "bronze", 14) + UntilOpen(3, "gold", 10);

    static string UntilOpen(int special, string grade, int opensAt) =>
        string.Concat(Enumerable.Range(1, opensAt - 1).Select(level => $"{special},{grade},{level},10,100\n"));

    const string Rewards = """
        number,tier,ladder,fight,type,value,among,grade,kind
        1,Tier1,Ladder_1,Fight1,RobotCard,None,all,,
        2,Tier1,Ladder_1,Fight1,GoldPoint,25,,,
        3,Tier1,Ladder_1,Fight1,SynergyPack,1,,,
        4,Tier1,Ladder_1,,RobotCard,None,kawaii:hazmat:bubbles:ghostface:ronin,,
        5,Tier1,,,SupportCard,None,unowned,any,Health
        """;

    /// <summary>Each works has a ladder of two fights, and one of a single fight.</summary>
    public static string Ladders { get; } = "tier,ladder,energy_cost,bonus_coins,arena,rules,mind\n" + Rows(tier => $"""
        {tier},Ladder_1,1,300,subway,MeterSpeed=2,
        {tier},Ladder_2,2,800,dojo,TimeLimit=240:TimeLimit=120,
        """);

    public static string Fights { get; } = "tier,ladder,fight,robots,level,rank,special_1_level,special_2_level,special_3_level,health,power,cards,max_xp,coins\n" + Rows(tier => $"""
        {tier},Ladder_1,Fight1,ronin,6,Elite1,3,2,1,900,40,HealthCard:DamageCard,500,100
        {tier},Ladder_1,Fight2,kawaii:hazmat,1,Normal,1,1,1,500,20,None,600,120
        {tier},Ladder_2,Fight1,ronin,6,Normal,3,2,1,900,40,None,700,140
        """);

    const string Skills = """
        id,when,below,whom,changes,by,lasts,seconds,robots
        PassiveSkill_1,Always,,Player_Team,Damage,0.1,Permanent,0,kawaii:hazmat:ghostface
        PassiveSkill_2,Player_Health_Percentage,0.3,Player,Health,0.05,Once,0,ronin
        PassiveSkill_5,Always,,Player,Damage,0.1,Permanent,0,hazmat:ronin
        """;

    const string SupportCards = """
        card,type,fraction
        HealthCard1,Health,0.1
        XPCard1,XP,0.25
        HealthCard,Health,0.2
        DamageCard,Damage,0.5
        BatteryRegenCard,Battery_Regeneration,0.25
        """;

    static string Rows(Func<eTiers, string> row) => string.Concat(Enumerable.Range(0, 9).Select(tier => row((eTiers)tier) + "\n"));
}

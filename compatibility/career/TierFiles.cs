/*
 * Reads a tier from its two text files and writes such files from the loaded tables. Reading
 * starts at TierDataLoader.LoadLadderData, which calls TierFiles.Read; that takes the levels
 * itself and leaves the ladders to LadderFileReader, while CareerRows turns single rows into
 * modifiers and rivals. Writing starts at Make, which builds the text through Ladder, Fight and
 * Rivals. The two directions share no description of the format, so a change to the order of lines
 * or fields has to be made in both.
 */
namespace Clankdown.Compatibility;

/// <summary>The two files of a tier, as earlier versions had them. The game reads tables in their place, and ships these files for others.</summary>
public static class TierFiles
{
    const int FirstXpLine = 2, XpLines = 4;

    /// <summary>Null if one of the files cannot be read.</summary>
    public static StructTierInfo? Read(eTiers tier)
    {
        GameTable file = GameTable.Open($"{TierDataLoader.strBaseTierDatapath}{tier}.txt");
        if (!file.Line(0).Enum(0, "tier", out eTiers number))
            return null;

        GameTable ladders = GameTable.Open($"{TierDataLoader.strBaseTierDatapath}{tier}_Ladders.txt");
        // Neither file has the costs of equal chances, so they are taken over from the loaded tier
        // at the same index.
        StructTierInfo info = new()
        {
            m_ListLevelBasedXpInfo = [.. Enumerable.Range(FirstXpLine, XpLines).Select(line => CareerRows.Experience(file.Line(line)))],
            m_ListCurrentladderInfo = new LadderFileReader(ladders).Read(),
            EqualizeCosts = Career.AllWorks[(int)tier].EqualizeCosts,
        };
        // The number comes from the file's first line, not from the argument.
        info.m_eTierNumber = number;
        // Without a single ladder the tier counts as unreadable, and LoadLadderData then keeps the
        // one it has.
        return info.m_iNoOfLadders == 0 ? null : info;
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make() =>
    [
        .. Career.AllWorks.Select(tier => new MadeFile($"TierData/{tier.m_eTierNumber}.txt", [$"{tier.m_eTierNumber}", $"{tier.m_iNoOfLadders}", .. Xp(tier.m_ListLevelBasedXpInfo, ",")])),
        .. Career.AllWorks.Select(tier => new MadeFile($"TierData/{tier.m_eTierNumber}_Ladders.txt",
            [MadeFile.Note("ladders", "fights"), .. tier.m_ListCurrentladderInfo.SelectMany(Ladder), "#EOF"])),
        OfTiers("TotalRewards/total_ladder_reward.txt", tier => string.Join(',', TotalLadderReward.Instance.m_TotalTierRewardData[tier].m_SilverCoinsQty)),
        OfTiers("TotalRewards/total_tier_reward.txt", tier =>
        {
            // OfTiers puts the tier's name in front, so these six amounts are fields 1 to 6.
            TotalTierRewardData it = TotalTierReward.Instance.m_TotalTierRewardData[tier];
            return string.Join(',', it.m_GoldCoinsQty, it.m_SilverCoinsQty, it.m_CardsQty, it.m_ModsQty, it.m_LadderChestQty, it.m_TierChestQty);
        }),
        OfTiers("equalize_cost.txt", tier => string.Join(',', EqualizeCost.Instance.m_EqualizeCostData[tier].equalize_cost)),
    ];

    /// <summary>A line for each tier, which begins with its name.</summary>
    static MadeFile OfTiers(string path, Func<int, string> fields) =>
        new(path, [MadeFile.Note("tiers"), .. Enumerable.Range(0, Career.WorksCount).Select(tier => $"{(eTiers)tier},{fields(tier)}"), "#EOF"]);

    /// <summary>
    /// ReadHeader finds the nine lines after the start marker by their distance from it, so none
    /// may be added, dropped or moved. All three rules are written even if the ladder has fewer.
    /// </summary>
    static IEnumerable<string> Ladder(StructLadderInfo ladder) =>
    [
        "#Ladder_Start",
        $"{ladder.m_iLadderNumber}", $"{ladder.m_iNoOfFights}", $"{ladder.m_iEnergyCost}", $"{ladder.m_eMiniBossName}", $"{ladder.m_iBonousCoins}", $"{ladder.m_eArena}",
        Rule(ladder.m_gameModifier_1), Rule(ladder.m_gameModifier_2), Rule(ladder.m_gameModifier_3),
        .. ladder.m_ListFightInfo.SelectMany(Fight),
        "#Ladder_End",
    ];

    /// <summary>
    /// An empty modifier becomes "NONE,0", which reads back as no rule.
    /// </summary>
    static string Rule(GameModifier rule) => $"{rule.gameModifier},{rule.param}";

    /// <summary>
    /// The second field must equal the number of rivals that follow, or the reader never completes
    /// the fight. Each rival needs its own marker, because a marker holds for one line only.
    /// </summary>
    static IEnumerable<string> Fight(StructFightInfo fight) =>
    [
        "#Fight",
        $"{fight.m_efightNumber},{fight.m_iNoOfOpponents},{fight.m_iMaxXPGainInFight},{fight.m_iCoinsGain}",
        .. Rivals(fight).SelectMany(rival => (string[])["#Opponent", rival]),
    ];

    /// <summary>Levels, and how much experience a robot gains from each one on.</summary>
    public static IEnumerable<string> Xp(List<LevelBasedXp> factors, string between) => factors.Select(factor => $"{factor.levelUpTo}{between}{factor.xpMulFac}");

    /// <summary>A line for each rival, in a fight of the career or of a challenge.</summary>
    public static IEnumerable<string> Rivals(StructFightInfo fight) => fight.m_ListOpponenetRobotInfo.Select(it => string.Join(',',
        it.m_eRobotName, it.m_eCardType, it.m_iLevel, it.m_iPromotions, it.m_iHealth, it.m_iDamage, it.m_iSP1_level, it.m_iSP2_level, it.m_iSP3_level,
        it.m_tagTypeInitial, it.m_tagTypeAfter, it.m_eSupportCard_1, it.m_eSupportCard_2));
}

/// <summary>Once held one tier at a time. Today <see cref="Career.AllWorks"/> has all of them.</summary>
public sealed class TierDataLoader
{
    /// <summary>
    /// Read adds the tier's name to it, and "_Ladders" for the second file; Make spells out the
    /// same folder by itself.
    /// </summary>
    public const string strBaseTierDatapath = "TierData/";

    public static TierDataLoader Instance => App.State<TierDataLoader>();
    public StructTierInfo m_objCurrentTierInfo => CurrentTierInfo;
    public StructTierInfo CurrentTierInfo => Career.Playing.WorksInfo;
    /// <summary>
    /// The with expression changes a copy, so looking up another ladder does not move the player.
    /// </summary>
    public StructLadderInfo GetLadderInfo(int ladder) => (Career.Playing with { Ladder = ladder }).LadderInfo;
    public StructFightInfo GetFightInfo(int ladder, int fight) => (Career.Playing with { Ladder = ladder, Fight = fight }).FightInfo;
    /// <summary>
    /// Empty, as this class holds no tier of its own: its properties ask Career each time.
    /// </summary>
    public void ClearData() { }
    public void print() { }

    /// <summary>The player goes to this tier, as its files have it.</summary>
    public void LoadLadderData(int tier)
    {
        // If the files cannot be read, the tier in Career.AllWorks stays as it was, and the player
        // still goes there.
        if (TierFiles.Read((eTiers)tier) is { } read && tier < Career.AllWorks.Count)
            Career.AllWorks[tier] = read;
        Saved.Game.m_PlayingTier = tier;
    }
}

/// <summary>Parses a tier's ladders: a marker says what the next line is, and a fight is complete with its last rival.</summary>
public sealed class LadderFileReader(GameTable file)
{
    /// <summary>
    /// Must be the whole line once trimmed; what follows it is not read.
    /// </summary>
    const string End = "#EOF";

    /// <summary>
    /// Looked for anywhere in a line that begins with #, so "## #Fight 2" counts as a marker too.
    /// </summary>
    static readonly string[] Markers = ["#Ladder_Start", "#Fight", "#Opponent", "#Ladder_End"];

    readonly List<StructLadderInfo> _ladders = [];
    StructLadderInfo? _ladder;
    StructFightInfo? _fight;
    /// <summary>
    /// Kept so that EndFight can report a shortage at the row that announced the number.
    /// </summary>
    TableRow? _fightRow;
    int _rivals;
    /// <summary>
    /// Null when the next plain line has no meaning of its own.
    /// </summary>
    string? _marker;

    public List<StructLadderInfo> Read()
    {
        for (int i = 0; i < file.Lines.Length; i++)
        {
            string line = file.Lines[i].Trim();
            if (line == End)
                break;

            if (!line.StartsWith('#'))
                ReadMarked(i);
            else if (Array.Find(Markers, marker => line.Contains(marker, StringComparison.Ordinal)) is { } marker)
                Mark(marker);
        }
        return _ladders;
    }

    void Mark(string marker)
    {
        _marker = marker;
        if (marker is "#Fight" or "#Ladder_End")
            EndFight();

        if (marker == "#Ladder_Start")
            _ladder = new StructLadderInfo();
        else if (marker == "#Fight")
            _fight = new StructFightInfo();
        else if (marker == "#Ladder_End" && _ladder != null)
            _ladders.Add(_ladder);
    }

    /// <summary>A fight that lacks rivals would never come up: the designer has to know.</summary>
    void EndFight()
    {
        // _rivals still belongs to this fight, since it changes only when the next fight's row is
        // read. With 3 announced and one of them unreadable, 2 < 3 is reported.
        if (_fight is { } fight && fight.m_iNoOfOpponents < _rivals)
            _fightRow?.Fail("number of opponents", $"is {_rivals}, but only {fight.m_iNoOfOpponents} follow: the fight is left out");
        _fight = null;
    }

    void ReadMarked(int line)
    {
        if (_marker == "#Ladder_Start" && _ladder != null)
            ReadHeader(_ladder, line);
        else if (_marker == "#Fight" && _fight != null)
            ReadFight(_fight, file.Line(line));
        else if (_marker == "#Opponent" && _fight != null)
            ReadOpponent(_fight, file.Line(line));
        _marker = null;
    }

    void ReadHeader(StructLadderInfo ladder, int line)
    {
        if (file.Line(line).Enum(0, "ladder", out eLadders number))
            ladder.m_iLadderNumber = number;
        file.Line(line + 2).Int(0, "energy cost", out ladder.m_iEnergyCost);
        file.Line(line + 4).Int(0, "bonus coins", out ladder.m_iBonousCoins);
        file.Line(line + 5).Enum(0, "arena", out ladder.m_eArena);
        for (int i = 6; i <= 8; i++)
            TakeModifier(ladder, CareerRows.Modifier(file.Line(line + i)));
    }

    /// <summary>
    /// A rule given twice keeps its last number. NONE matches neither case and is dropped. The
    /// mind's number is cut to a whole one and taken as a tier.
    /// </summary>
    static void TakeModifier(StructLadderInfo ladder, GameModifier modifier)
    {
        if (modifier.Rule is { } rule)
            ladder.Rules[rule] = modifier.param;
        else if (modifier.gameModifier == eGameModifiers.OPPONENT_TEAM_DIFFICULTY)
            ladder.Mind = (eTiers)(int)modifier.param;
    }

    void ReadFight(StructFightInfo fight, TableRow row)
    {
        _fightRow = row;
        if (row.Enum(0, "fight", out eFightNumber number))
            fight.m_efightNumber = number;
        row.Int(1, "number of opponents", out _rivals);
        row.Int(2, "experience", out fight.m_iMaxXPGainInFight);
        row.Int(3, "coins", out fight.m_iCoinsGain);
    }

    void ReadOpponent(StructFightInfo fight, TableRow row)
    {
        // An invalid rival is not counted, so its fight falls short and EndFight reports it.
        if (CareerRows.Rival(row, 0) is not { } rival)
            return;

        fight.Rivals.Add(rival);
        // Equality, not "at least", adds the fight once: with 2 announced, the second rival adds
        // it and a third does not add it again.
        if (fight.m_iNoOfOpponents == _rivals)
            _ladder?.m_ListFightInfo.Add(fight);
    }
}

/// <summary>What the files of tiers and those of challenges have in common.</summary>
static class CareerRows
{
    /// <summary>Two fields; if there are fewer, both stay 0.</summary>
    public static LevelBasedXp Experience(TableRow row) =>
        row.Count > 1 && row.Int(0, "level", out int level) & row.Float(1, "experience factor", out float factor)
            ? new() { levelUpTo = level, xpMulFac = factor } : new();

    /// <summary>Two fields; a modifier that cannot be read changes nothing.</summary>
    public static GameModifier Modifier(TableRow row) =>
        row.Count > 1 && row.Enum(0, "modifier", out eGameModifiers modifier) & row.Float(1, "parameter", out float value)
            ? new() { gameModifier = modifier, param = value } : new();

    /// <summary>Thirteen fields from this one on; null if one of them is invalid.</summary>
    public static RivalRobotCardInfo? Rival(TableRow row, int field)
    {
        // The single & tries every field even after one has failed, and so gives each out variable
        // a value; with && the code below would not compile.
        bool isGood = row.Enum(field, "robot", out eRobotCardName robot)
            & row.Enum(field + 1, "card type", out eRobotCardTypes grade)
            & row.Int(field + 2, "level", out int level)
            & row.Enum(field + 3, "rank", out eRobotRanks rank)
            & row.Int(field + 4, "armour", out int armor)
            & row.Int(field + 5, "power", out int power)
            & row.Int(field + 6, "first special", out int special1)
            & row.Int(field + 7, "second special", out int special2)
            & row.Int(field + 8, "third special", out int special3)
            & row.Enum(field + 9, "first tag type", out AI_Type first)
            & row.Enum(field + 10, "second tag type", out AI_Type later)
            & row.Enum(field + 11, "first support card", out eOpponentSupportCard card1)
            & row.Enum(field + 12, "second support card", out eOpponentSupportCard card2);
        if (!isGood)
            return null;

        // Armour and power are the fields that Rivals writes as health and damage, and the rank is
        // the one it writes as promotions.
        RivalRobotCardInfo rival = new(robot) { CurrentLevel = level, RobotRank = rank, BaseAPS = new(armor, power) };
        rival.m_eRobotCardType = grade;
        // None marks an empty place, so the rival gets no, one or two cards.
        rival.SupportCards.AddRange(((eOpponentSupportCard[])[card1, card2]).Where(card => card != eOpponentSupportCard.None));
        // The position gives the special: fields 6, 7 and 8 of a ladder's row go to entries 0, 1
        // and 2, which the list must already have.
        foreach ((int i, int damage) in ((int[])[special1, special2, special3]).Index())
            rival.m_objSpecialPower.SpecialPowerInfoList[i].DamageLevel = damage;
        rival.UpdateSpecialPowerLevel();
        (rival.m_tagTypeInitial, rival.m_tagTypeAfter) = (first, later);
        return rival;
    }
}

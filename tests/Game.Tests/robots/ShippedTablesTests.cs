namespace Clankdown.Tests;

/// <summary>The tables that the game ships with, read by the game itself.</summary>
public sealed class ShippedTablesTests : IDisposable
{
    readonly HeadlessHost _host = new();
    readonly App _app;
    readonly GameCalculation _rules;

    public ShippedTablesTests()
    {
        _app = new App(_host);
        _rules = GameCalculation.Instance;
    }

    public static TheoryData<eTiers> Tiers => [.. Enum.GetValues<eTiers>().Where(tier => tier is >= eTiers.Tier1 and < eTiers.MAX_TIERS)];

    [Fact]
    public void Every_table_is_complete()
    {
        Assert.Equal((int)eRobotCardName.max, RobotCatalogue.Instance.Robots.Count);
        Assert.Equal((int)eSupportCardID.MaxCards, SupportCardInfo.Instance.SupportCardList.Count);
        Assert.Equal(((int)eRobotCardName.max, (int)eSupportCardID.MaxCards), (ShopData.Instance.Of(eProductCategory.ROBOT_CARD).Count, ShopData.Instance.Of(eProductCategory.SUPPORT_CARD).Count));
        Assert.NotNull(GachaSystem.Instance.Bundles.GetValueOrDefault(ePackCardID.CUSTOM_PACK_1));
        Assert.All(RobotCatalogue.Instance.Robots, robot =>
        {
            RobotCardInfo card = new(robot.Key);
            Assert.NotEqual(eRobotSoundType.None, card.Info.Sound);
        });
    }

    [Fact]
    public void Texts_say_the_numbers_of_the_tables()
    {
        GachaPack crate = GachaSystem.Instance.packs[0];
        crate.currenciesProbablity[0][0] = 77;
        Assert.Contains("77%", GachaSystem.Instance.ContentsOf(crate.packID));

        IEnumerable<string> tasks = Enumerable.Range(0, Career.WorksCount).SelectMany(works => QuestSystem.Instance.GetQuestSection(works)!.questSetList)
            .SelectMany(list => list.QuestList).Select(task => task.Text);
        IEnumerable<string> terms = PassiveSkills.Instance.skills.Select(info => info.skill.Term)
            .Concat(RobotCatalogue.Instance.Robots.Keys.Select(robot => robot.SkillsTerm)).Concat(BuffSystem.Instance.BuffInfoList.Values.Select(buff => buff.Term));
        string[] texts = [.. tasks, .. terms.Select(Texts.Say), .. GachaSystem.Instance.packs.Select(pack => GachaSystem.Instance.ContentsOf(pack.packID))];
        Row asked = Table.Rows("quests").First(quest => quest["text"].Contains("{0}"));
        Assert.Contains(asked["text"].Replace("{0}", asked["number"]), texts);
        Assert.DoesNotContain(texts, text => text.Contains('{'));
    }

    [Fact]
    public void Each_level_and_each_promotion_makes_every_robot_stronger()
    {
        foreach (StructRobotBasicInfo robot in RobotCatalogue.Instance.Robots.Values)
            for (int level = 1; level < robot.MaxLevel; level++)
                for (eRobotRanks rank = eRobotRanks.Normal; rank < eRobotRanks.Elite5; rank++)
                {
                    APS now = _rules.GetAPS(robot.robotName, level, rank);
                    foreach (APS next in (APS[])[_rules.GetAPS(robot.robotName, level + 1, rank), _rules.GetAPS(robot.robotName, level, rank + 1)])
                        Assert.True(next.Armor > now.Armor && next.Power > now.Power, $"{robot.robotName}, level {level}, {rank}");
                }
    }

    [Fact]
    public void Each_kind_of_support_card_is_called_by_its_own_name()
    {
        string[] names = [.. Enumerable.Range(0, 4).Select(card => CReward.GetSupportCardText(eSupportCardID.common_HealthCard1 + card))];
        Assert.DoesNotContain("", names);
        Assert.Equal(names, names.Distinct());
    }

    [Fact]
    public void Each_level_of_a_special_hits_harder()
    {
        foreach (eSpecialPowerType special in (eSpecialPowerType[])[eSpecialPowerType.SP_1, eSpecialPowerType.SP_2, eSpecialPowerType.SP_3])
            for (int level = 2; level <= SpecialPowerData.MaxDamageLevel; level++)
                Assert.True(_rules.GetSP_MinMaxDamage(1, special, level)[0] > _rules.GetSP_MinMaxDamage(1, special, level - 1)[0],
                    $"{special}: level {level} brings nothing");
    }

    [Fact]
    public void Specials_open_one_after_the_other()
    {
        foreach (eRobotCardTypes grade in (eRobotCardTypes[])[eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold])
        {
            int first = _rules.GetUnlockLevel(eSpecialPowerType.SP_1, grade), second = _rules.GetUnlockLevel(eSpecialPowerType.SP_2, grade);
            Assert.True(first == 1 && second > 1 && second < _rules.GetUnlockLevel(eSpecialPowerType.SP_3, grade), $"{grade}");
        }
    }

    [Theory, MemberData(nameof(Tiers))]
    public void A_tier_has_its_ladders_and_fights(eTiers tier)
    {
        StructTierInfo info = Career.AllWorks[(int)tier];
        Assert.NotEmpty(info.m_ListCurrentladderInfo);
        Assert.All(info.m_ListCurrentladderInfo, ladder => Assert.NotEmpty(ladder.m_ListFightInfo));
    }

    public void Dispose()
    {
        _app.Dispose();
        _host.Dispose();
        Assert.DoesNotContain(_host.Lines, line => line.Level >= LogLevel.Warning);
    }
}

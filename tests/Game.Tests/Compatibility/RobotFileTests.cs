using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class RobotFileTests : GameTest
{
    [Fact]
    public void The_files_of_robots_say_the_same_as_the_tables()
    {
        PackagedContent.Of(Shipped).StandIn();
        Dictionary<eRobotCardName, StructRobotBasicInfo> robots = RobotCatalogue.Instance.Robots;
        Assert.All(robots.Keys, robot =>
        {
            RobotCardInfo card = new(eRobotCardName.none);
            card.ReadRobotCardData($"{robot}");
            Assert.Equal(Card(new(robot)), Card(card));
        });

        string[] tables = [.. robots.Values.Select(Basics)];
        Assert.NotEmpty(tables);
        robots.Clear();
        RobotCatalogue.Instance.ReadDataFile();
        Assert.Equal(tables, robots.Values.Select(Basics));

        static string Basics(StructRobotBasicInfo it) => $"{it.robotName} {it.cardType} {it.health} {it.damage} {it.MaxLevel} {it.IsSecret} {it.IsGift}";

        static string Card(RobotCardInfo it) => string.Join(' ', it.m_eRobotName, it.m_strDisplayName, it.RobotRank, it.CurrentLevel, it.m_iMaxLevel, it.HitReach, it.RobotBehavior,
            it.RobotCardType, it.RobotSoundType, it.m_fInnerRadious, it.m_fRobotHeight, it.m_fOuterRadious, it.BaseAPS.Armor, it.BaseAPS.Power, it.m_objAPS.Armor, it.m_objAPS.Power,
            it.bPassiveSkillIconVisible, string.Join(' ', it.m_objSpecialPower.SpecialPowerInfoList), string.Join(' ', it.m_SPMoveUpgradeCost.Select(Prices)));

        static string Prices(SPMoveUpgradeCost it) => $"{string.Join(':', it.m_iDigiPoint)} {string.Join(':', it.m_iGold)} {it.m_fDiscount}";
    }

    [Fact]
    public void A_robot_file_is_read_up_to_its_end()
    {
        ExpectedErrors.Add("robotinfo_ronin.txt:6: price 3 needs digi points and gold points, joined by \"-\"");
        Table("robot_info/robotinfo_ronin.txt", """
            RobotName,ronin
            DisplayName,anything
            Level,7
            Base,,50
            Colour,red
            SP1_upgradeCost,100-1,200-2,300,400-4,500-5,600-6,700-7,800-8,900-9,1000-10,15
            #EOF
            Level,99
            """);
        RobotCardInfo card = new(eRobotCardName.none);
        card.ReadRobotCardData("ronin");
        Assert.Equal(("ronin_name", 7, 0, 50, 3), (card.m_strDisplayName, card.CurrentLevel, card.BaseAPS.Armor, card.BaseAPS.Power, card.m_objSpecialPower.SpecialPowerInfoList.Count));
        SPMoveUpgradeCost cost = Assert.Single(card.m_SPMoveUpgradeCost);
        Assert.Equal((200, 2, 0, "15"), (cost.m_iDigiPoint[1], cost.m_iGold[1], cost.m_iDigiPoint[2], cost.m_fDiscount));
    }
}

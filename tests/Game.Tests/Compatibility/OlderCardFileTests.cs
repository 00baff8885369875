/*
 * Reads the older files into the same shared lists that the tables fill, and compares the lists
 * before and after. All turns skills, support cards and buffs into text, so that entries are
 * compared by content and in order.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The older files of skills, support cards, buffs and upgrades ship for other people's scripts.</summary>
public sealed class OlderCardFileTests : GameTest
{
    [Fact]
    public void They_say_the_same_as_the_tables()
    {
        PackagedContent.Of(Shipped).StandIn();
        // The spread makes the texts now. All is evaluated anew at each use and would otherwise
        // show the file's entries on both sides.
        string[] fromTables = [.. All];
        PassiveSkills.Instance.ReadDataFile();
        // Emptied first, so that an entry missing from the file cannot be covered by one from the
        // tables.
        SupportCardInfo.Instance.SupportCardList.Clear();
        SupportCardInfo.Instance.ReadFile();
        BuffSystem.Instance.BuffInfoList.Clear();
        BuffSystem.Instance.ReadFile();
        Assert.Equal(fromTables, All);

        SPMoveUpgradeCost cost = new RobotCardInfo(eRobotCardName.ronin).m_SPMoveUpgradeCost[2];
        // Index 2 is SP_3 and index 3 is level 4, as both count from 0.
        Assert.Equal(GameCalculation.Instance.UpgradePrices[(eSpecialPowerType.SP_3, eRobotCardTypes.gold, 4)], cost.m_iDigiPoint[3]);
    }

    [Fact]
    public void A_skill_that_cannot_be_read_ends_its_file()
    {
        ExpectedErrors.Add("passive_skills/passive_skills.txt:4: attribute: \"coins\" is none of Attribute (write Coins)");
        Table("passive_skills/passive_skills.txt", """
            PassiveSkill_1,Player,Player_Health_Percentage$0.3,Player_Health,0.05,Max,Once,0,ronin
            x,y
            PassiveSkill_3,Player,Always,Coins,0.1,Initial,Permanent,0,all
            PassiveSkill_4,Player,Always,coins,0.1,Initial,Permanent,0,all
            x,y
            """);
        PassiveSkills.Instance.ReadDataFile();
        Assert.Equal([(ePassiveSkills.PassiveSkill_1, 0.3f, false), (ePassiveSkills.None, 0, false), (ePassiveSkills.PassiveSkill_3, 0, true)],
            PassiveSkills.Instance.skills.Select(skill => (skill.skill, skill.triggerPercentage, skill.bIsValidForAll)));
    }

    static IEnumerable<string> All =>
    [
        .. PassiveSkills.Instance.skills.Select(skill => $"{skill}"),
        .. SupportCardInfo.Instance.SupportCardList.Values.Select(card => $"{card.m_eSupportCardId} {card.m_eSupportCardType} {card.m_fPercentage} {string.Join(' ', card.m_RobotNameList)}"),
        .. BuffSystem.Instance.BuffInfoList.Values.Select(buff => $"{buff.Term} {buff.buffColor}"),
    ];
}

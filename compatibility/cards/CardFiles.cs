namespace Clankdown.Compatibility;

/// <summary>The files of support cards and buffs, as older versions had them. The game reads tables in their place, and ships these files for others.</summary>
public static class CardFiles
{
    extension(SupportCardInfo cards)
    {
        /// <summary>Makes the game go by the file.</summary>
        public void ReadFile()
        {
            foreach (TableRow row in GameTable.Open("support_card/support_card_details.txt").Rows(untilEnd: true))
            {
                List<eRobotCardName> robots = [];
                if (row.Enum(0, "card", out eSupportCardID id) & row.Enum(1, "type", out eSupportCardType type) & row.Float(2, "percentage", out float percentage)
                    & (row[3] == "all" || row.Enums(3, "robots", ':', out robots)))
                    cards.SupportCardList[id] = new() { m_eSupportCardId = id, m_eSupportCardType = type, m_fPercentage = percentage, m_RobotNameList = robots };
            }
        }
    }

    extension(BuffSystem buffs)
    {
        /// <summary>Makes the game go by the file. A colour is "red:green:blue" there, each from 0 to 1.</summary>
        public void ReadFile()
        {
            foreach (TableRow row in GameTable.Open("BuffData/BuffData.txt").Rows())
                if (row.Enum(0, "buff", out eBuffs type) & row.Float(1, "fraction", out float fraction) & row.Float(2, "seconds", out float seconds)
                    & row.Text(3, "colour", out string colour))
                    buffs.BuffInfoList[type] = new(type, fraction, seconds, colour.Split(':') is [var red, var green, var blue] ? new(Byte(red), Byte(green), Byte(blue)) : default);

            static byte Byte(string share) => (byte)MathF.Round(Strings.ToFloat(share) * byte.MaxValue);
        }
    }

    /// <summary>The files as the game has read its tables.</summary>
    internal static IEnumerable<MadeFile> Make()
    {
        yield return new("support_card/support_card_details.txt",
            [MadeFile.Note("support_cards"),
                .. Table.Rows("support_cards").SelectMany(r => SupportCardInfo.OfKind(r["card"]).Select(card => $"{card},{r["type"]},{r["fraction"]},{RobotOf(card)}")), "#EOF"]);
        yield return new("challenges/NewRobots.txt", RobotVisiblityHandler.Instance.oldRobots.Select(robot => $"{robot},"));    // this format allows no comments
    }

    static string RobotOf(eSupportCardID card) => $"{card}".Split('_')[0] is var robot and not "common" ? robot : "all";
}

/// <summary>A card that works like a support card, but comes from a pack.</summary>
public sealed class StructPackCard
{
    public ePackCardID PackCardId { get; set; } = ePackCardID.None;
    public ePackCardType PackCardType { get; set; }
    public ePackCardInfluenceType PackCardInfluenceType { get; set; }
    public float Percentage { get; set; }
    public List<eRobotCardName> RobotNameList { get; set; } = [];

    public void PrintData() { }
}

/// <summary>The grade of a pack card.</summary>
public enum ePackCardType { silver, bronze, gold, temp }

/// <summary>Whom a pack card helps.</summary>
public enum ePackCardInfluenceType { All_Robots, Catagery_Robots }

/// <summary>How many copies of a support card there are.</summary>
public sealed record StructOwnSupportCard(eSupportCardID m_eSupportCardId, int m_iNoOfCards);

/// <summary>What a support card costs.</summary>
public sealed record StructSupoortCardBasicInfo(int cardType = 0, float price = 0, int cardName = -1);

namespace Clankdown.Tools;

/// <summary>Checks that the pictures, texts and pages exist that news, parcels and reels name.</summary>
static class PostCheck
{
    /// <summary>What a reel can pay besides rewards: it doubles today's, or opens an exhibition.</summary>
    static readonly string[] OtherPrizes = ["", "DailyReward", "Exhibition"];

    public static void Find()
    {
        foreach (Row card in Table.Rows("news"))
        {
            foreach (string field in (string[])["art", "card", "rival"])
                if (card[field] != "" && !Sprite.Exists(card[field]))
                    card.Wrong(field, card[field], "is no picture");
            if (!Rgb.TryRead(card["colour"], out _))
                card.Wrong("colour", card["colour"], "is not a colour (write #FF9F1C)");
            if (!Texts.Has($"ui_news_{card["id"]}_title") || !Texts.Has($"ui_news_{card["id"]}_text"))
                card.Wrong("id", card["id"], $"needs the texts ui_news_{card["id"]}_title and ui_news_{card["id"]}_text");
            bool fits = card["page"] switch
            {
                "shop_screen" => NameCheck.Is<ShopScreen.ShopType>(card["part"]),
                "showcase_screen" => NameCheck.Is<eRobotCardName>(card["part"]),
                var page => card["part"] == "" && (page == "" || NewsFeedScreen.Pages.ContainsKey(page)),
            };
            if (!fits)
                card.Wrong("page", $"{card["page"]} {card["part"]}", $"is no page of the menu: there are {string.Join(", ", NewsFeedScreen.Pages.Keys)}");
        }
        foreach (Row parcel in Table.Rows("parcels"))
            foreach (string field in (string[])["title", "text"])
                if (!Texts.Has(parcel[field]))
                    parcel.Wrong(field, parcel[field], "is no text");
        foreach (Row reel in Table.Rows("reels"))
            if (!NameCheck.Is<eRewardTypes>(reel["pays"]) && !OtherPrizes.Contains(reel["pays"]))
                reel.Wrong("pays", reel["pays"], "is no reward (eRewardTypes.cs lists them)");
    }
}

/*
 * Writes a small catalogue in the older text files and a price file in JSON, then checks how
 * ShopData joins the two. ReadFiles fills the products from the text files, and
 * UpdateDataFromPricingToolServer lays the prices over them. The update is called once before
 * Start and once after it, and only the second call puts products on sale. Every product is then
 * told as one line of text and compared in the order of shop.Items.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>The catalogue's older files, and the price service, which has the last word on what things cost.</summary>
public sealed class CatalogueFileTests : ServicesTest
{
    const string File = "data/data/shop_data/";

    [Fact]
    public void Listed_products_take_over_the_prices_of_the_service()
    {
        // These files hold nothing but a heading, so the list below consists of the products
        // written here.
        foreach (string name in new[] { "packsdata", "energydata", "synergyPackData", "SpUpgradeData", "SpUnlockData", "freeEnegryData" })
            Write($"{File}{name}.txt", "#");
        Write(File + "coinsdata.txt", "gold_pack_1,,500,INAPP,0,pack,,consumable,0\ngold_pack_2,,900,INAPP,0,money,,consumable,1\n");
        // All four robots start alike, at 70 gold and a selling price of 5, so whatever differs
        // later comes from the price file or from the index, which ends the row as its place.
        Write(File + "robotsdata.txt", string.Concat(new[] { "both", "digi", "unlisted", "discounted" }.Select((id, index) =>
            $"{(eRobotCardName)index},,1,GOLD_POINTS,70,5,{id},,consumable,{index}\n")));
        Write(File + "SupportCardsData.txt", "kawaii_HealthCard,Health,1,GOLD_POINTS,30,7,card,,consumable,0\n");
        Write(File + "buffData.txt", "LETHAL_STRIKE,,1,DIGI_POINTS,4,buff,,consumable,0\n");
        Write(File + "freeCoinData.txt", "free_coin_you_tube,watch,reel_icon,5,FREE,0,free,,consumable,0\n");
        Write("tables/prices.csv", "category");
        // Currencies and extras are JSON texts within the JSON, hence the escaped quotes.
        // "unlisted", "card", "pack", "free" and "buff" have no entry on purpose.
        Write("data/pricing_tool_data/pricing_data_android_v2.json", """
            {"items":{
              "both":{"0":{"quantity":2,"isOnSell":true,"itemOrder":9,"currencies":"{\"GOLD_POINTS\":500.9,\"DIGI_POINTS\":20,\"SELL\":33}","extras":"{\"Extra_1\":\"N\",\"Extra_2\":\"10\",\"Extra_3\":\"4\"}"}},
              "digi":{"0":{"quantity":1,"currencies":"{\"DIGI_POINTS\":20}","extras":"{\"Extra_2\":\"ten\",\"Extra_3\":\"0\"}"}},
              "discounted":{"0":{"quantity":1,"isOnSell":true,"isDiscounted":true,"discountAmount":"25","currencies":"{\"GOLD_POINTS\":8}","extras":"{\"Extra_2\":\"0\",\"Extra_3\":\"0\"}"}},
              "money":{"0":{"quantity":1,"isOnSell":true,"currencies":"{\"IAP\":0.99,\"DIGI_POINTS\":20}","extras":"{\"Extra_2\":\"0\",\"Extra_3\":\"0\"}"}}}}
            """);
        Open();
        ShopData shop = ShopData.Instance;
        shop.ReadFiles();
        shop.UpdateDataFromPricingToolServer();
        Assert.DoesNotContain(shop.Items, item => item.IsOnSale);
        Assert.Equal(["pack", "money"], shop.m_InappProductList.Keys);

        Start();
        shop.UpdateDataFromPricingToolServer();
        // "both" shows the merge: 500.9 gold is cut to 500, having both currencies makes it
        // DIGI_POINTS, and Extra_2 gives the 10 percent. "digi" has no itemOrder or isOnSell, so
        // it falls to place 0 and off sale, while "unlisted" keeps the 70 gold and place 2 of its
        // row.
        Assert.Equal("""
            both: DIGI_POINTS, gold 500, digi 20 -10%, sells for 33, 2 pieces, place 9, on sale True
            digi: DIGI_POINTS, gold 0, digi 20 -0%, sells for 5, 1 pieces, place 0, on sale False
            unlisted: GOLD_POINTS, gold 70, digi 0 -0%, sells for 5, 1 pieces, place 2, on sale True
            discounted: GOLD_POINTS, gold 8, digi 0 -0%, sells for 5, 1 pieces, place 0, on sale True
            card: GOLD_POINTS, gold 30, digi 0 -0%, sells for 30, 1 pieces, place 0, on sale True
            pack: INAPP, gold 0, digi 0 -0%, sells for 0, 500 pieces, place 0, on sale True
            money: INAPP, gold 0, digi 20 -0%, sells for 0, 1 pieces, place 0, on sale True
            free: FREE, gold 0, digi 0 -0%, sells for 0, 5 pieces, place 0, on sale True
            buff: DIGI_POINTS, gold 4, digi 0 -0%, sells for 4, 1 pieces, place 0, on sale True
            """, string.Join('\n', shop.Items.Select(Told)));
        Assert.Equal("reel_icon", shop.GetItemData("free")!.m_ImageName);
        // "both" has no isDiscounted flag and counts all the same, by its 10 percent.
        Assert.Equal(["both", "discounted"], shop.Of(eProductCategory.ROBOT_CARD).Where(item => item.IsDiscounted).Select(item => item.m_ProductID));
        // "pack" has no entry in the price file: it leaves this list, though it stays among the
        // items.
        Assert.Equal(["money"], shop.m_InappProductList.Keys);

        static string Told(ShopData.ShopItemData item) =>
            $"{item.m_ProductID}: {item.m_ePurchaseType}, gold {item.FullGoldPrice}, digi {item.FullDigiPrice} -{item.DigiDiscount}%, "
            + $"sells for {item.SellPrice}, {item.m_iQuantity} pieces, place {item.m_index}, on sale {item.IsOnSale}";
    }
}

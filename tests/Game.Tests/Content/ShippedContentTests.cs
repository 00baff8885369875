using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>What lies in the folder content, as it is shipped.</summary>
public sealed class ShippedContentTests
{
    /// <summary>All checks of "-- check".</summary>
    [Fact]
    public void All_content_is_without_mistakes() => Assert.NoMistakes(CheckCommand.Find(CheckCommand.All));

    /// <summary>One word, and the menu has a reel, a parcel or a card of the news less.</summary>
    [Theory]
    [InlineData("reels", "GoldPoint,2", "GoldPoint,two")]
    [InlineData("parcels", "DigiPoint,301", "DigiPoints,301")]
    [InlineData("news", "shopPacks", "shopPots")]
    public void A_mistake_in_the_post_is_found(string table, string from, string to)
    {
        string file = $"tables/{table}.csv", text = ContentFolder.Shipped.Text(file)!;
        Assert.Contains(from, text);
        ContentFolder spoiled = new(ContentFolder.Shipped.Place) { Edits = new Dictionary<string, string> { [file] = text.Replace(from, to) } };
        Assert.StartsWith($"content/{file}:", Assert.Single(CheckCommand.Find([new(TableCheck.Find)], spoiled)), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("#F4F8FC", "#F4F8FG")]
    [InlineData("style name ", "style name bald ")]
    public void A_mistake_in_the_theme_is_reported_once_though_all_screens_use_it(string from, string to)
    {
        string text = ContentFolder.Shipped.Text("interface.theme")!;
        Assert.Contains(from, text);
        ContentFolder spoiled = new(ContentFolder.Shipped.Place) { Edits = new Dictionary<string, string> { ["interface.theme"] = text.Replace(from, to) } };
        Assert.StartsWith("content/interface.theme:", Assert.Single(CheckCommand.Find(ScreenCheck.Each, spoiled)), StringComparison.Ordinal);
    }

    [Fact]
    public void A_wrong_value_is_reported_once_though_several_checks_read_it()
    {
        string place = "content/tables/fights.csv:4: level: \"two\"";
        Check schema = new(() => [$"{place} is not a whole number"]), reader = new(() => [$"{place} is not a number", "content/tables/fights.csv:5: level is missing"]);
        Assert.Equal([$"{place} is not a whole number", "content/tables/fights.csv:5: level is missing"], CheckCommand.Find([schema, reader]));
    }

    /// <summary>One wrong word lets the game's code fail in many places.</summary>
    [Fact]
    public void A_stack_trace_is_shown_only_if_no_mistake_explains_it()
    {
        Check word = new(() => ["content/tables/roster.csv:6: grade: \"bronce\" is no grade"]), code = new(() => ["InitGame: there is no robot\n   at Ring.Open()"]);
        Assert.Equal(word.Find(), CheckCommand.Find([code, word]));
        Assert.Equal(code.Find(), CheckCommand.Find([code]));
    }
}

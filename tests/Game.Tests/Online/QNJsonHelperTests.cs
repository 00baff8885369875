/*
 * Checks the JSON helper in both directions: which writer leaves out nulls or writes enums by
 * name, and how forgiving the reader is about letter case, kinds of values and broken text.
 */
namespace Clankdown.Tests;

public sealed class QNJsonHelperTests : EngineTest
{
    enum Kind { None, One, Two }

    sealed class Card
    {
        public string? name = null;
        public int count = 0;
        public Kind kind = Kind.Two;
    }

    [Fact]
    public void Each_way_of_writing_leaves_out_what_it_should()
    {
        Card card = new();
        Assert.Equal("""{"count":0,"kind":2}""", QNJsonHelper.Serialize(card));
        // The bytes keep the null that the text leaves out.
        Assert.Equal("""{"name":null,"count":0,"kind":2}""", System.Text.Encoding.UTF8.GetString(QNJsonHelper.Serialize_Bytes(card)!));
        Assert.Equal("""{"count":0,"kind":"Two"}""", card.SerializeToJson(enumSerialization: true));
        Assert.Null(QNJsonHelper.Serialize(null));
    }

    /// <summary>
    /// A string member takes a number or an object as it was written, so 1.40 keeps its zero, but
    /// an empty list gives null. Text that breaks off gives no card at all, which the assertion
    /// sees as null and 0.
    /// </summary>
    [Theory]
    [InlineData("""{"NAME":"a","count":"3","more":1}""", "a", 3)]
    [InlineData("""{"name":1.40}""", "1.40", 0)]
    [InlineData("""{"name":{"a":1}}""", """{"a":1}""", 0)]
    [InlineData("""{"name":[]}""", null, 0)]
    [InlineData("""{"name":""", null, 0)]
    public void Names_match_in_any_letter_case_and_bad_text_gives_nothing(string json, string? name, int count)
    {
        Card? card = QNJsonHelper.Deserialize<Card>(json);
        Assert.Equal((name, count), (card?.name, card?.count ?? 0));
    }

    /// <summary>
    /// 99 is no member of Kind and is dropped.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { Kind.Two, Kind.Two })]
    [InlineData(false, new[] { Kind.Two })]
    public void A_list_of_members_leaves_out_strangers(bool withRepeats, object expected) =>
        Assert.Equal((Kind[])expected, QNJsonHelper.DeserializeEnum<Kind>("[2, 99, 2]", withRepeats)!);
}

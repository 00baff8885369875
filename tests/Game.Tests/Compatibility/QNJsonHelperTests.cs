using Clankdown.Compatibility;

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
    public void Nulls_are_not_written()
    {
        Assert.Equal("""{"count":0,"kind":2}""", QNJsonHelper.Serialize(new Card()));
        Assert.Null(QNJsonHelper.Serialize(null));
    }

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
}

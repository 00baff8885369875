namespace Clankdown.Tests;

public sealed class TextsTests : EngineTest
{
    [Fact]
    public void Texts_fall_back_to_English_then_to_nothing_and_an_import_tells_its_mistake()
    {
        Assert.Null(Texts.Import("Key,English,German\nhi,Hello,\nbye,Bye,Ade"));
        Texts.Changed.Listeners += () => Say("changed");
        Texts.Language = "German";
        Assert.Equal(("Hello", "Ade", ""), (Texts.Of("hi"), Texts.Of("bye"), Texts.Of("no such term")));
        Assert.Equal("changed", Journal);
        Assert.Contains("2: 3 fields in place of 2", Texts.Import("Key,English\nhi,Hello, you"));
    }
}

namespace Clankdown.Tests;

public sealed class TextsTests : EngineTest
{
    [Fact]
    public void Texts_fall_back_to_English_then_to_nothing()
    {
        Texts.Replace("English", [("hi", "Hello"), ("bye", "Bye")]);
        Texts.Replace("German", [("bye", "Ade")]);
        Texts.Changed.Listeners += () => Say("changed");
        Texts.Language = "German";
        Assert.Equal(("Hello", "Ade", ""), (Texts.Of("hi"), Texts.Of("bye"), Texts.Of("no such term")));
        Assert.Equal("changed", Journal);
    }
}

namespace Clankdown.Game;

/// <summary>A screen whose part of the game is not open yet: it says so, and leads back.</summary>
public abstract class LaterScreen : BaseScreen, IScreen
{
    /// <summary>The term of its title, where it has none by its own name.</summary>
    public string Title { get; set; } = "";

    /// <summary>The same for parts that have no screen of their own.</summary>
    public static void Tell(string title) => PopUpController.Instance.Note(title, Texts.Of("ui_opens_later"));

    public override void GetAllHandler() =>
        Node.Find("Center/title")?.Get<Label>()?.Term = Title == "" ? $"ui_title_{Node.Name}" : Title;

    [Press("later_back")]
    void GoBack() => BackButtonPressed();
}

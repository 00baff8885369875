namespace Clankdown.Game;

/// <summary>A screen whose part of the game is not open yet: it says so, and leads back.</summary>
public abstract class LaterScreen : BaseScreen, IScreen
{
    public override void GetAllHandler()
    {
        if (Node.Find("Center/title") is { } title)
            title.Get<Label>()!.Term = $"ui_title_{Node.Name}";
    }

    [Press("later_back")]
    void GoBack() => BackButtonPressed();
}

namespace Clankdown.Compatibility;

/// <summary>The page that a script wants to see first when the menu opens again.</summary>
public sealed class PageToShow : Component
{
    public string Page = "";

    bool _isAway;

    public static PageToShow Instance => One<PageToShow>(nameof(PageToShow));

    protected override void OnStep()
    {
        bool hasOpened = _isAway && MainMenuContoller.Instance is { Page: not null };
        _isAway = MainMenuContoller.Instance is not { Page: not null };
        if (!hasOpened || Page == "")
            return;

        MainMenuContoller.Instance!.PushScreen(Page, updateList: false);
        Page = "";
    }
}

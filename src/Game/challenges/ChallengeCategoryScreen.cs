/*
 * Rebuilds the row of category cards whenever the screen is shown, and fits the scroll window to
 * their number. A press on a card ends in CategoryBtnClicked, which opens the category or tells
 * why it is locked. OnCreate has to save the panel's own window before ShowScreen replaces it.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>The first page of the challenges: their categories, side by side.</summary>
public sealed class ChallengeCategoryScreen : BaseScreen
{
    /// <summary>How many categories fit side by side; if there are more, the row scrolls.</summary>
    const int SideBySide = 3;

    static readonly Vector2 Card = new(300, 480);

    (Vector2, Vector2)? _window;

    ScrollView View => Node.Find<ScrollView>("ScrollView");
    Grid Row => View.Node.Find<Grid>("Grid");

    protected override void OnCreate()
    {
        _window = View.Node.Own<Panel>().Window;
        Node.Find<Label>("header").Term = "select_category_header";
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        DropDownNotification.Instance.Withdraw("ui_challenges_open");
        Row.Node.Clear();
        List<CCategory> categories = Categories.Instance.m_categories;
        for (int i = 0; i < categories.Count; i++)
            AddCard(categories[i], i);
        Row.Reposition();
        Vector2 allCards = Card with { X = Card.X * categories.Count };
        // Two cards give a window of 600 by 480. From four on the saved window is put back, since
        // an earlier visit may have changed it.
        View.Node.Own<Panel>().Window = categories.Count <= SideBySide ? (Vector2.Zero, allCards) : _window;
        View.ResetPosition();
    }

    /// <summary>
    /// Null while no card shows its back; otherwise it turns the first such card to its front.
    /// </summary>
    protected override Action? Dismiss =>
        Row.Node.All<ChallengeCategoryCard>().FirstOrDefault(card => card.ShowsBack) is { } turned ? turned.CloseCategoryInfo : null;

    void AddCard(CCategory category, int index)
    {
        Node card = Content.MakePart("screens/parts/Challenges/challenge_category", Row.Node);
        card.Name = $"chcategory_{index}";
        card.Add<ChallengeCategoryCard>().Fill(category, () => CategoryBtnClicked(category));
    }

    void CategoryBtnClicked(CCategory category)
    {
        // Sent before the lock is checked, so presses on locked categories are reported too. The
        // category needs at least one challenge.
        ChallengesQNA.SendQNA(category.challenges[0].Next, ChallengesQNA.CHALLENGES_MENU_CAT);
        if (category.CheckUnlockLockCondition())
            ChallengeSelectionScreen.Open(category);
        else
            PopUpController.Tell("cat_lock_header", category.GetLockText());
    }
}

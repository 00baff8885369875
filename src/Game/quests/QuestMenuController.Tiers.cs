using System.Numerics;

namespace Clankdown.Game;

/// <content>The row of all works, above the list and above the congratulations: a press opens the tasks of another one.</content>
public sealed partial class QuestMenuController
{
    const int ButtonsShown = 6;

    Toggle[] btnset1 = [], btnset2 = [];

    void TierBtnClicked(int tier)
    {
        BaseScreen.PlayTap();
        TurnTo(tier);
    }

    void TurnTo(int tier)
    {
        CloseAll();
        OpenQuestPanel(tier);
    }

    void ChooseTier(int tier)
    {
        foreach (Toggle[] buttons in (Toggle[][])[btnset1, btnset2])
        {
            foreach (Toggle button in buttons)
            {
                button.Node.Get<HitBox>()?.Enabled = !Globals.IsFTUEActive;
                button.IsOn = button == buttons[tier];          // their group knows only those in sight
            }
            ScrollToItem(buttons[tier].Node, tier);
        }
    }

    /// <summary>The first works stand in the row as it begins; the others are moved into it.</summary>
    static void ScrollToItem(Node button, int tier)
    {
        Node grid = button.Parent!;
        if (button.Above<ScrollView>() is not { } view)
            return;
        view.ResetPosition();
        if (tier < ButtonsShown)
            return;
        int place = tier == grid.Children.Count - 1 ? ButtonsShown - 1 : ButtonsShown - 2;       // the next one stays in sight
        view.SpringTo(view.Node.Position - Vector3.UnitX * (grid.Get<Grid>()!.Cell.X * (tier - place)));
    }

    Toggle[] TierButtons(string panel)
    {
        Toggle[] buttons = [.. Enumerable.Range(0, Globals.MAX_TIERS).Select(tier => Child(panel).Search<Toggle>($"tierbtn_{tier}"))];
        for (int i = 0; i < buttons.Length; i++)
        {
            int tier = i;
            buttons[i].Node.Get<Button>()!.Pressed = _ => TierBtnClicked(tier);
            foreach (Label label in buttons[i].Node.All<Label>(off: true))
                label.Text = Texts.Of($"tier{i + 1}_text");
        }
        return buttons;
    }
}

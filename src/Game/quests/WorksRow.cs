using System.Numerics;

namespace Clankdown.Game;

/// <summary>The row of all works, above the list and above the congratulations: a press opens the tasks of another one.</summary>
sealed class WorksRow
{
    const int ButtonsShown = 6;

    readonly Toggle[] _buttons;

    public WorksRow(Node panel, Action<int> pressed)
    {
        _buttons = [.. Enumerable.Range(0, Globals.MAX_TIERS).Select(works => panel.Search<Toggle>($"tierbtn_{works}"))];
        foreach ((int works, Toggle button) in _buttons.Index())
        {
            button.Node.Own<Button>().Pressed = _ => pressed(works);
            foreach (Label label in button.Node.All<Label>(off: true))
                label.Term = $"tier{works + 1}_text";
        }
    }

    public void Choose(int works)
    {
        foreach (Toggle button in _buttons)
        {
            button.Node.Get<HitBox>()?.Enabled = !Globals.IsFTUEActive;
            button.IsOn = button == _buttons[works];            // their group knows only those in sight
        }
        ScrollTo(works);
    }

    /// <summary>The first works stand in the row as it begins; the others are moved into it.</summary>
    void ScrollTo(int works)
    {
        Node grid = _buttons[works].Node.Parent!;
        if (grid.Above<ScrollView>() is not { } view)
            return;

        view.ResetPosition();
        if (works < ButtonsShown)
            return;

        int place = works == _buttons.Length - 1 ? ButtonsShown - 1 : ButtonsShown - 2;       // the next one stays in sight
        view.SpringTo(view.Node.Position - Vector3.UnitX * (grid.Own<Grid>().Cell.X * (works - place)));
    }
}

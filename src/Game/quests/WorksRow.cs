using System.Numerics;

namespace Clankdown.Game;

/// <summary>The row of buttons for all works, above the tasks. Pressing one opens the tasks of that works.</summary>
sealed class WorksRow
{
    const float ButtonsShown = 6.5f;

    readonly Toggle[] _buttons;

    public WorksRow(Node panel, Action<int> pressed)
    {
        _buttons = [.. Enumerable.Range(0, Career.WorksCount).Select(works => panel.Search<Toggle>($"tierbtn_{works}"))];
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
            button.Node.Get<HitBox>()?.Enabled = MenuRules.MayGoAnywhere;
            button.IsOn = button == _buttons[works];            // set on all, as the toggle group only knows visible buttons
        }
        ScrollTo(works);
    }

    /// <summary>Scrolls to works that are not among the first.</summary>
    void ScrollTo(int works)
    {
        Node grid = _buttons[works].Node.Parent!;
        if (grid.Above<ScrollView>() is not { } view)
            return;

        view.ResetPosition();
        if (works + 1 < ButtonsShown)
            return;

        float first = MathF.Min(works - 4, _buttons.Length - ButtonsShown);         // the fifth place keeps the next one visible
        view.SpringTo(view.Node.Position - Vector3.UnitX * (grid.Own<Grid>().Cell.X * first));
    }
}

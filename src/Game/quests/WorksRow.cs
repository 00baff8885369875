namespace Clankdown.Game;

/// <summary>The row of buttons for all works, above the tasks. Pressing one opens the tasks of that works.</summary>
sealed class WorksRow
{
    readonly Toggle[] _buttons;

    public WorksRow(Node panel, Action<int> pressed)
    {
        _buttons = [.. Enumerable.Range(0, Career.WorksCount).Select(works => panel.Find<Toggle>($"tierbtn_{works}"))];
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
    }
}

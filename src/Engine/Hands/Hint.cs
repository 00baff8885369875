namespace Clankdown.Engine;

/// <summary>Tooltips: finds the icon whose name is wanted, because the pointer or the focus rests on it. A press hides the name until it is left.</summary>
sealed class Hint(Stage stage)
{
    const float Rest = 0.4f;

    Node? _at;
    double _came;
    bool _isPressed, _isRead;

    public HitBox? Icon => _isRead && _at!.Get<HitBox>() is { Hint: not null, Node.Active: true } icon ? icon : null;

    public void Step(Node? hot, Node? chosen, bool isPressed)
    {
        Node? at = chosen ?? hot;
        if (at != _at)
            (_at, _came, _isPressed) = (at, stage.Real.Now, false);
        _isPressed |= isPressed;
        _isRead = at != null && !_isPressed && (chosen != null || stage.Real.Since(_came) >= Rest);
    }
}

namespace Clankdown.Engine;

/// <summary>Tooltips: finds the icon on which the pointer or the focus rests. A press hides its tooltip until the pointer has left it.</summary>
sealed class Hint(App app)
{
    const float Rest = 0.4f;        // seconds

    Node? _at;
    double _came;
    bool _isPressed, _isShown;

    public HitBox? Icon => _isShown && _at!.Get<HitBox>() is { Hint: not null, Node.Active: true } icon ? icon : null;

    public void Step(Node? hot, Node? chosen, bool isPressed)
    {
        Node? at = chosen ?? hot;
        if (at != _at)
        {
            _at = at;
            _came = app.Real.Now;
            _isPressed = false;
        }
        _isPressed |= isPressed;
        _isShown = at != null && !_isPressed && (chosen != null || app.Real.Since(_came) >= Rest);
    }
}

namespace Clankdown.Engine;

/// <summary>Finds the icon whose name the player wants to read: the pointer rests on it, or the keys have come to it. A press ends that until he has left it.</summary>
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

namespace Clankdown.Game;

/// <summary>The cards of the nine works.</summary>
public sealed partial class AnimateCards_1 : Component
{
    /// <summary>Fills all cards with where the career stands.</summary>
    public void EnalbleAllCard() { }

    public void RestetTweenAlphaOfCards() { }

    /// <summary>A card was chosen: it comes to the middle, the others fade.</summary>
    public void BeginAnimationForCard(Node card) { }

    /// <summary>The works being played opens.</summary>
    public void PlayUnlockAnimation() { }
}

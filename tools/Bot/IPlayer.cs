namespace Clankdown.Bot;

/// <summary>A bot that plays the player's side, by keys and clicks alone.</summary>
public interface IPlayer
{
    /// <summary>What the hands do in this step.</summary>
    Hands Play();
}

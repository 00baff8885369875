namespace Clankdown.Rules;

/// <summary>Which of the special rules hold in the coming or running fight.</summary>
public static class RulesInForce
{
    extension(GameModifier)
    {
        /// <summary>None where it does not hold.</summary>
        public static GameModifier? InForce(eGameModifiers modifier) => GameProgressionController.Instance.GetGameModifier(modifier);
    }
}

namespace Clankdown.Rules;

/// <summary>Which special rules apply in the next or current fight.</summary>
public static class RulesInForce
{
    extension(GameModifier)
    {
        /// <summary>Null if it does not apply.</summary>
        public static GameModifier? InForce(eGameModifiers modifier) => GameProgressionController.Instance.GetGameModifier(modifier);
    }
}

namespace Clankdown.Art;

/// <summary>The parameters that an effect's name adds to its recipe.</summary>
/// <param name="Strength">0 a jab, 1 the blow that ends a combo.</param>
/// <param name="Colours">A palette of colours.txt; those of the three material families have the families' names.</param>
/// <param name="With">A word that some lines of the recipe wait for.</param>
/// <param name="Rank">Number of promotions, 0 to 5.</param>
public readonly record struct Dose(float Strength, string Colours, string Grade = "", int Rank = 0, float Size = 1, string With = "");

using GameCore.HerosGameCore;

namespace Vyr.Economy;

/// <summary>One line of the odds list.</summary>
/// <param name="Title">What kind of line it is; empty for a hero.</param>
/// <param name="fProb">A chance from 0 to 1.</param>
public sealed record ProbListData(string Title, string pMessage = "", float fProb = 0, HeroSetting? hero = null);

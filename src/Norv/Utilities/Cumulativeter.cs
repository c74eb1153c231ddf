namespace Norv.Utilities;

/// <summary>Adds one weight to the running cumulative value of a weighted pick.</summary>
public delegate int Cumulativeter(int cumulative, int index, int prob);

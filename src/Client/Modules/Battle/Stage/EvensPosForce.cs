namespace Assets.Modules.Battle;

/// <summary>Whose units set an event cell off.</summary>
public enum EvensPosForce : byte
{
    ForPlayer = 0,
    ForEnemy = 1,
    ForAll = 2,
}

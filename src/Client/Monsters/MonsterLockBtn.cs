/*
 * Shows a monster's lock state and requests its change. SetData keeps just the id and draws the
 * state; a press runs Pressed and then sends that id, and the picture stays as it is until SetData
 * is called again.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>Shows whether a monster is locked, and asks the server to change that.</summary>
public sealed class MonsterLockBtn : GameComponent
{
    private const uint LockString = 2394;
    private const uint UnlockString = 2395;

    [Wired(".")] private Button LockBtn = null!;
    [Wired] private SceneObject LockPic = null!;
    [Wired] private SceneObject Unlock = null!;

    private Guid _monster;

    /// <summary>Runs before the request goes out.</summary>
    public Action? Pressed { get; set; }

    public void SetData(BHero monster)
    {
        _monster = monster.Id;
        LockPic.Active = monster.IsLocked();
        Unlock.Active = !monster.IsLocked();
        // The caption names what a press will do, so a locked monster offers UnlockString.
        LockBtn.Caption = Settings.GetString(monster.IsLocked() ? UnlockString : LockString);
    }

    protected override void OnCreated() => LockBtn.Clicked = () =>
    {
        Pressed?.Invoke();
        Ask<M2C_MonsterLock>(() => Service<MonsterManager>().SendMonsterLock(_monster));
    };
}

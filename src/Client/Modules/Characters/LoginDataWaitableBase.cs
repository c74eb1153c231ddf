namespace Assets.Modules.Characters;

/// <summary>
/// Reports a module's managers to the login as one. Deriving from it is enough to be waited for:
/// the mark is inherited, and the character receives every registered waitable.
/// </summary>
[AutoInject(typeof(ILoginDataWaitable))]
public abstract class LoginDataWaitableBase(params ILoginDataWaitable[] managers) : ILoginDataWaitable
{
    public bool LoginDataReady => managers.All(manager => manager.LoginDataReady);

    public void SetLoginDataReady(bool ready)
    {
        foreach (var manager in managers)
            manager.SetLoginDataReady(ready);
    }
}

namespace GameClient;

/// <summary>Receives the outcomes of signing in and out. There is one for the game's own accounts and one for a platform's.</summary>
public interface ILoginListener
{
    void OnLoginInit(bool isSuccess);
    void OnLoginSuccess(LoginInfo loginInfo);
    void OnLoginFail(ErrorCode code);
    void OnLogout();

    /// <param name="isNew">Whether the player continues with another account.</param>
    void OnBind(bool isSuccess, bool isNew);
    void OnChangeUser();
    void OpenUserCenter();
    void OnShowFloatView(bool isShow);

    /// <param name="onDone">Receives whether the platform quits the game itself.</param>
    void OnQuit(Action<bool>? onDone);

    /// <param name="type">A <see cref="ServerVisit"/>.</param>
    void OnLoginServer(int type);
    void OnHome();
}

namespace GameClient;

/// <summary>What a platform tells about its user.</summary>
public enum UserResultCode
{
    None,
    NotSupport,
    InitSuccess,
    InitFailed,
    LoginSuccess,
    LoginFailed,
    LogoutSuccess,
    LogoutFailed,
    EnterUserCenter,
    LeaveUserCenter,
    ChangeUserSuccess,
    ChangeUserFailed,
    BindAccount,
}

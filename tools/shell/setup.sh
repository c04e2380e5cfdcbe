# Installs what the game needs from the system, and only what is missing, and builds. Sourced by play and test.

say() { printf '%s\n' "$*" >&2; }

# Debian's users don't search the folder in which ldconfig lies. Where it can't list the libraries, the game itself finds out whether one is missing.
has_library() {
    local known
    known=$(PATH=$PATH:/usr/sbin:/sbin ldconfig -p 2>/dev/null) || return 0
    grep "$1" <<<"$known" >/dev/null
}

has_chinese_font() { command -v fc-list >/dev/null && fc-list 2>/dev/null | grep 'Noto Sans CJK SC' >/dev/null; }

# An argument of 1 also installs a virtual display.
install_missing() {
    if [ "$(uname -s)" = Linux ]; then
        local needed=() wanted=()
        has_library 'libX11\.so\.6' || needed+=(libx11-6)
        has_library 'libGL\.so\.1' || needed+=(libgl1)
        has_library 'libfontconfig\.so\.1' || needed+=(libfontconfig1)
        has_library 'libicuuc\.so' || needed+=('libicu78|libicu76|libicu74|libicu72|libicu70')
        has_library 'libssl\.so' || needed+=('libssl3t64|libssl3')
        ls /etc/ssl/certs/* >/dev/null 2>&1 || needed+=(ca-certificates)
        find_dotnet || command -v curl >/dev/null || command -v wget >/dev/null || needed+=(curl)
        if [ "${1:-0}" = 1 ]; then
            command -v Xvfb >/dev/null || needed+=(xvfb)
            command -v xauth >/dev/null || needed+=(xauth)
        fi

        # The game also runs without these.
        has_library 'libXrandr\.so\.2' || wanted+=(libxrandr2)
        has_library 'libXcursor\.so\.1' || wanted+=(libxcursor1)
        has_library 'libXss\.so\.1' || wanted+=(libxss1)
        has_library 'libasound\.so\.2' || wanted+=('libasound2t64|libasound2')
        has_chinese_font || wanted+=(fontconfig fonts-noto-cjk)

        wanted=("${needed[@]}" "${wanted[@]}")
        if [ ${#wanted[@]} -gt 0 ] && ! install_packages "${wanted[@]}"; then
            say "Please install as root (these are Debian's names): ${wanted[*]//|/ or }"
            [ ${#needed[@]} = 0 ] || exit 1
        fi
    fi
    find_dotnet || fetch_dotnet
}

# Package names differ between releases, so the first one on offer is taken.
install_packages() {
    local root='' packages=() names name
    local -x LC_ALL=C # What apt says is searched.
    command -v apt-get >/dev/null || return 1
    if [ "$(id -u)" != 0 ]; then
        root=sudo
        command -v sudo >/dev/null || return 1
    fi

    say "Looking for: $*"
    $root true || return 1
    $root apt-get update -qq >&2 || say 'The package lists could not be refreshed; trying with the old ones.'
    for names; do
        for name in ${names//|/ }; do
            if apt-cache policy "$name" 2>/dev/null | grep 'Candidate: [^(]' >/dev/null; then packages+=("$name"); continue 2; fi
        done
        say "No package here offers ${names//|/ or }."
    done

    [ ${#packages[@]} -gt 0 ] || return 1
    say "Installing ${packages[*]}. This can take some minutes."
    # A new system may still be installing its updates.
    $root env DEBIAN_FRONTEND=noninteractive apt-get install -o DPkg::Lock::Timeout=600 -y -q --no-install-recommends "${packages[@]}" |
        sed -unE 's/^Get:.* ([^ ]+) [^ ]+ [^ ]+ (\[.*\])$/  fetching \1 \2/p; s/^Setting up ([^ ]+).*/  \1 is ready/p' >&2
}

# Finds a .NET 10 SDK, also where its vendor's script and fetch_dotnet put it, and lets the programs that it builds run with it.
find_dotnet() {
    local path root
    for path in "$PATH" ~/.dotnet:"$PATH" ~/.dotnet/sdk-10:"$PATH"; do
        root=$(PATH=$path dotnet --list-sdks 2>/dev/null | sed -n 's|^10\.0\.[0-9]* \[\(.*\)[/\\]sdk\].*|\1|p' | tail -n 1)
        if [ -n "$root" ]; then export PATH=$path DOTNET_ROOT=$root; return; fi
    done
    return 1
}

# Needs no root. The SDK gets its name only when it is whole, so that after an interruption or on a full disk the next start fetches it anew.
fetch_dotnet() {
    local get='curl -fsSL' sdk=~/.dotnet/sdk-10 system
    command -v curl >/dev/null || get='wget -qO-'
    system=$(uname -sm | sed 's/Linux /linux-/; s/Darwin /osx-/; s/x86_64/x64/; s/aarch64/arm64/')
    say 'Fetching the .NET 10 SDK (about 230 MB) from Microsoft into ~/.dotnet. This can take some minutes.'
    rm -rf "$sdk" "$sdk.part"
    mkdir -p "$sdk.part" && $get "https://aka.ms/dotnet/10.0/dotnet-sdk-$system.tar.gz" | tar -xz -C "$sdk.part" && mv "$sdk.part" "$sdk" && find_dotnet && return
    say 'The .NET 10 SDK could not be fetched. Please install it from https://dot.net and start again.'
    exit 1
}

# Builds a project. The first time takes minutes, so it tells how far it is.
build() {
    if [ -e "$folder/out/content/.stamps/built" ]; then
        [ -w "$folder" ] || return 0 # Somebody else has built it, and lets others play.
        dotnet build "$1" -c Release -v quiet -clp:NoSummary >&2
        return
    fi
    say 'Building for the first time. This takes a few minutes.'
    local said=''
    dotnet build "$1" -c Release -v minimal -clp:NoSummary | while IFS= read -r line; do
        case "$line" in
            *'Determining projects'*) say '  fetching the libraries' ;;
            *error* | *warning*)
                line=${line##*proj : } line=${line% [*} # Each project says the same when the libraries can't be fetched.
                [[ $said == *"$line"* ]] || say "$line"
                said+=$line
                ;;
            *'PatchMarker -> '*) say '  building the game' ;;
            *'ContentBuilder -> '*) say '  drawing the pictures and composing the sounds, which takes longest' ;;
            *'Engine -> '*) say '  the engine is ready' ;;
            *'Client -> '*) say '  the game is ready' ;;
            *'Content: '*) say '  the pictures and sounds are ready' ;;
        esac
    done
}

# Runs a command on the current display, or else on a virtual one.
on_display() {
    if [ "$(uname -s)" != Linux ] || { [ -n "${DISPLAY:-}" ] && [ -z "${OWN_DISPLAY:-}" ]; }; then
        "$@"
    else
        SDL_VIDEO_DRIVER=x11 xvfb-run -a -s '-screen 0 1920x1920x24' "$@"
    fi
}

# build() reads the English messages.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
